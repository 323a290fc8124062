using Brenvale.Engine;
using Brenvale.Game.Arena;

namespace Brenvale.Game.Store;

/// <summary>The list of the store's arena tab: the rows of the token shop, then the way to the kits of past seasons.</summary>
public sealed class ArenaStorePanel : Component
{
    private static ArenaManager Arena => ArenaManager.Instance;

    public void InitData() => Arena.RequestArenaShopList();

    protected override void OnCreated() => this.Listen(() => ref Arena.ArenaShopListCallBack, (_, _) => ShowRows());

    private void ShowRows()
    {
        var cards = Arena.GetArenaShopList().ConvertAll(row => new ArenaShopItemDataParam(row));
        if (Arena.GetLastSeasonKitIds().Count > 0) cards.Add(new(null, isLastSeasonsKit: true));

        foreach (var line in Owner.Children.ToList()) line.DestroyNow();
        foreach (var pair in cards.Chunk(2))
        {
            var line = Resources.Load<SceneObject>("prefab/UI/Store/ArenaShopLine")!.Copy(Owner);
            line.Get<ArenaShopItemProxy>()!.InitItem(pair[0], pair.ElementAtOrDefault(1));
        }
    }
}
