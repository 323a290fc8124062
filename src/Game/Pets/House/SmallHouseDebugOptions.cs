namespace Brenvale.Game.Pets;

/// <summary>Leads into the small house, and pays for its models.</summary>
public sealed class SmallHouseDebugOptions : IDebugOptions
{
    private const int SomeTokens = 5000;

    public void OpenSmallHouse() => SmallHouseManager.Instance.LoadSmallHouseScene();

    public void AddHomeTokens() => PlayerDataManager.Instance.AddGoods(GoodsType.PetHomeToken, SomeTokens);
}
