using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Draws;

/// <summary>A level, a character's piece or other goods, whichever gacha gave them.</summary>
public sealed class Prize
{
    public Prize(DrawSetup setup, HunchItem item)
        : this(item, setup.LevelTypes.Contains(item.type))
    {
    }

    /// <summary>Goods or pieces that no gacha gave, such as a card of the lottery.</summary>
    public Prize(GoodsType goods, int count)
        : this(new HunchItem { typeId = (int)goods, typeValue = count }, isLevel: false)
    {
    }

    private Prize(HunchItem item, bool isLevel)
    {
        (Item, IsLevel) = (item, isLevel);
        if (IsLevel || !GoodItemsManager.Instance.IsCharacterPiece(item.typeId)) return;

        Character = CharacterDataManager.Instance.GetCharacterDataById(GoodItemsManager.Instance.GetCharacterIdByPieceId(Goods));
        Form = Character?.GetCharacterLevelByPieceId(Goods) ?? CharacterForm.None;
    }

    /// <summary>A prize that is only listed, not won.</summary>
    public Prize(DrawSetup setup, int type, int typeId, int count = 1)
        : this(setup, new HunchItem { type = type, typeId = typeId, typeValue = count })
    {
    }

    public HunchItem Item { get; }

    public bool IsLevel { get; }

    /// <summary>Null unless it is a piece.</summary>
    public CharacterData? Character { get; }

    public CharacterForm Form { get; } = CharacterForm.None;

    /// <summary>The levels of its kit, or the pieces of its form, that the player had before.</summary>
    public int Before { get; internal set; }

    public PuzzleName Level => IsLevel ? (PuzzleName)Item.typeId : PuzzleName.None;

    public GoodsType Goods => IsLevel ? default : (GoodsType)Item.typeId;

    public Kit Kit => IsLevel ? PlayerDataManager.Instance.GetKitByPuzzleName(Level) : (Kit)(Character?.MannerData ?? 0);

    /// <summary>A level or a piece.</summary>
    public bool IsCollectible => IsLevel || Character is not null;

    /// <summary>A level or a piece that the player lacked.</summary>
    public bool IsNew => IsCollectible && Item.isNew == 1;

    public bool BecameCrystal => Item is { isNew: 0, typeIdToId: > 0 };

    public bool BecameFlowers => !BecameCrystal && Item.oldIdAndNewId > 0;

    /// <summary>Null for other goods.</summary>
    public RarityLevel? Rarity => IsLevel ? RarityManager.Instance.GetRarityLevelByPuzzleName(Level) : (RarityLevel?)Character?.RarityLevel;

    public bool IsRare => Rarity is RarityLevel.SSR or RarityLevel.SP;

    public List<int> Tags =>
        IsLevel ? LevelTagManager.Instance.GetLevelTagsByLevelId(Level) : Character is null ? [] : [Character.SpecialId];

    public string Name => IsLevel ? LevelNames.Of(Level)
        : Character is null ? GoodItemsManager.Instance.GetIconName(Goods)
        : Texts.Get(TextId.CharacterPieceName, Character.GetName(Form));

    public void ShowIn(RewardPicture picture)
    {
        if (IsLevel) picture.ShowLevel(Level);
        else picture.ShowGoods(Goods);
    }
}
