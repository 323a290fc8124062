namespace Brenvale.Game.Characters;

/// <summary>Gives what characters cost, and opens their scenes.</summary>
public sealed class CharacterDebugOptions : IDebugOptions
{
    private const int Plenty = 500;
    private const int Coins = 50_000;

    public int CharacterId { get; set; } = 1;

    public bool SecondForm { get; set; }

    private CharactorData? Character => CharactorDataManager.Instance.GetCharactorDataById(CharacterId);

    private CharactorLevel Form => SecondForm ? CharactorLevel.Second : CharactorLevel.First;

    public void GivePieces()
    {
        if (Character is { } data) PlayerDataManager.Instance.AddGoods(data.GetPieceGoodsType(Form), data.needMaxPieceCount);
    }

    public void GiveMaterials()
    {
        GoodsType[] materials = [GoodsType.Charactor_UpLevel, GoodsType.Charactor_UpStar];
        var crystals = Enumerable.Range(0, 12).Select(index => GoodsType.Crystal_SR_RW + index);
        foreach (var goods in materials.Concat(crystals)) PlayerDataManager.Instance.AddGoods(goods, Plenty);
    }

    public void GiveCoins() => PlayerDataManager.Instance.AddGoods(GoodsType.Coin, Coins);

    public void GiveUniversalPiece()
    {
        if (Character is { } data)
            PlayerDataManager.Instance.AddGoods(CharactorDataManager.Instance.GetGoodsTypeByMainPropertyId(data.SpecailId), 1);
    }

    /// <summary>Unlocks the levels of the character's kit, which opens its star road.</summary>
    public void UnlockKit()
    {
        var player = PlayerDataManager.Instance;
        foreach (PuzzleName level in player.GetKitDataById((Kit)(Character?.MannerData ?? 0))?.levelIdList ?? [])
            player.SetUnLockState(level, true);
        player.RefreshLevelLockState.Raise();
    }

    public void Unlock() => CharactorDataManager.Instance.UnLockCharactorById_ToServer(CharacterId);

    public void Reveal() => GetCharactorManager.Instance.ShowCharctor((CharacterEnum)CharacterId, Form);

    public void Show() => CharactorShowManager.Instance.ShowCharctor((CharacterEnum)CharacterId);
}
