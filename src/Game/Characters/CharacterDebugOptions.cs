/*
 * Offers debug actions on the character chosen by CharacterId and SecondForm. Pieces and the
 * universal piece need the character's data and are skipped when the id has none, while Unlock,
 * Reveal and Show pass the id on as it is. Goods are handed out through
 * PlayerDataManager.AddGoods.
 */
namespace Brenvale.Game.Characters;

/// <summary>Gives what characters cost, and opens their scenes.</summary>
public sealed class CharacterDebugOptions : IDebugOptions
{
    private const int Plenty = 500;
    private const int Coins = 50_000;

    public int CharacterId { get; set; } = 1;

    public bool SecondForm { get; set; }

    private CharacterData? Character => CharacterDataManager.Instance.GetCharacterDataById(CharacterId);

    private CharacterForm Form => SecondForm ? CharacterForm.Second : CharacterForm.First;

    public void GivePieces()
    {
        if (Character is { } data) PlayerDataManager.Instance.AddGoods(data.GetPieceGoodsType(Form), data.NeedMaxPieceCount);
    }

    public void GiveMaterials()
    {
        GoodsType[] materials = [GoodsType.Charactor_UpLevel, GoodsType.Charactor_UpStar];
        // Counts up from Crystal_SR_RW by 0 to 11, so these twelve goods must keep consecutive
        // values in GoodsType.
        var crystals = Enumerable.Range(0, 12).Select(index => GoodsType.Crystal_SR_RW + index);
        foreach (var goods in materials.Concat(crystals)) PlayerDataManager.Instance.AddGoods(goods, Plenty);
    }

    public void GiveCoins() => PlayerDataManager.Instance.AddGoods(GoodsType.Coin, Coins);

    public void GiveUniversalPiece()
    {
        if (Character is { } data)
            PlayerDataManager.Instance.AddGoods(CharacterDataManager.Instance.GetGoodsTypeByMainPropertyId(data.SpecialId), 1);
    }

    /// <summary>Unlocks the levels of the character's kit, which opens its star road.</summary>
    public void UnlockKit()
    {
        var player = PlayerDataManager.Instance;
        // Without a character the lookup uses kit 0, and a missing kit gives an empty list, so the
        // loop does nothing.
        foreach (PuzzleName level in player.GetKitDataById((Kit)(Character?.MannerData ?? 0))?.LevelIdList ?? [])
            player.SetUnlockState(level, true);
        // Raised once after the loop, so listeners find all levels of the kit already changed.
        player.LevelLocksChanged.Raise();
    }

    public void Unlock() => CharacterDataManager.Instance.RequestCharacterUnlock(CharacterId);

    public void Reveal() => GetCharacterManager.Instance.ShowCharacter((CharacterEnum)CharacterId, Form);

    public void Show() => CharacterShowManager.Instance.ShowCharacter((CharacterEnum)CharacterId);
}
