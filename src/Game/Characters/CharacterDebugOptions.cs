using Brenvale.Game.Framework;
using Brenvale.Game.Player;

namespace Brenvale.Game.Characters;

/// <summary>Gives what characters cost, and opens their scenes.</summary>
public sealed class CharacterDebugOptions : IDebugOptions
{
    private const int Plenty = 500;

    public int CharacterId { get; set; } = 1;

    public bool SecondForm { get; set; }

    private CharactorLevel Form => SecondForm ? CharactorLevel.Second : CharactorLevel.First;

    public void GivePieces()
    {
        if (CharactorDataManager.Instance.GetCharactorDataById(CharacterId) is { } data)
            PlayerDataManager.Instance.AddGoods(data.GetPieceGoodsType(Form), data.needMaxPieceCount);
    }

    public void GiveMaterials()
    {
        GoodsType[] materials = [GoodsType.Charactor_UpLevel, GoodsType.Charactor_UpStar];
        var crystals = Enumerable.Range(0, 12).Select(index => GoodsType.Crystal_SR_RW + index);
        foreach (var goods in materials.Concat(crystals)) PlayerDataManager.Instance.AddGoods(goods, Plenty);
    }

    public void Unlock() => CharactorDataManager.Instance.UnLockCharactorById_ToServer(CharacterId);

    public void Reveal() => GetCharactorManager.Instance.ShowCharctor((CharacterEnum)CharacterId, Form);

    public void Show() => CharactorShowManager.Instance.ShowCharctor((CharacterEnum)CharacterId);
}
