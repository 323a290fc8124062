using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>The skies of the island. A preview shows another one for a while and never replaces the chosen one.</summary>
public sealed partial class PetHomeManager
{
    private const int FirstSky = 1;

    private readonly AccountLocal<List<SkyData>> skies =
        new(() => [.. LocalModelManager.Instance.PetHome_HomeSky.GetAllBeans().Select(row => new SkyData(row))]);

    private int previewedSky;
    private bool leavesAfterPreview;

    /// <summary>A sky is shown on trial.</summary>
    public bool IsPreviewSky => previewedSky > 0;

    /// <summary>What stands over the island now.</summary>
    public int GetCurSkyId() => IsPreviewSky ? previewedSky : Shown is { skyId: > 0 } home ? home.skyId : FirstSky;

    public SkyData? GetSkyById(int id) => skies.Value.Find(sky => sky.SkyId == id);

    /// <summary>New skies first, then the present one, then those of the player.</summary>
    public List<SkyData> GetSkyDataList() =>
        [.. skies.Value.OrderByDescending(sky => sky.IsShowNewTag).ThenByDescending(sky => sky.SkyId == GetCurSkyId())
            .ThenByDescending(sky => sky.IsOwned).ThenBy(sky => sky.OrderId)];

    public bool IsShowSkyRedPoint() => skies.Value.Exists(sky => sky.IsShowNewTag);

    public void ResetSkyShowNewFlag() => skies.Value.ForEach(sky => sky.IsShowNewTag = false);

    /// <summary>Shows a sky before the player owns it. The panels of the island return afterwards.</summary>
    /// <param name="isChangeScene">The player isn't on the island, and returns to the home's pass.</param>
    public void LoadSkyPreview(int skyId, bool isChangeScene)
    {
        (previewedSky, leavesAfterPreview) = (skyId, isChangeScene);
        if (isChangeScene)
        {
            SetOverAllActivityType(OverallActivityType.PetHomeBattle);
            LoadPetHomeScene(HomeJumpToScene.None);
            return;
        }

        ShowHome();
        Scene?.LookAtAll();
        UIManager.Instance.Suspend([GameState.BuildChoicePanel, GameState.BuildHowToGetDialog]);
        UIManager.Instance.ShowUI(GameState.PetHomeSkyPreviewPanel);
    }

    public void EndPetHomeSkyPreview()
    {
        previewedSky = 0;
        if (leavesAfterPreview)
        {
            leavesAfterPreview = false;
            GameApp.State.ActiveState(StateName.SelectLevelState);
            return;
        }

        UIManager.Instance.Resume([GameState.BuildChoicePanel, GameState.BuildHowToGetDialog]);
        Scene?.LookBack();
        ShowHome();
    }

    /// <summary>Chooses one of the player's skies for the island.</summary>
    public void RequestPetHomeSettingSky(int skyId, Action<NetReply<SetSkyData>> then) =>
        Change(NetMessageId.PETHOME_SET_SKYID, new SetSkyData(skyId), then, (home, chosen) => home.skyId = chosen.skyId);

    /// <summary>Buys a sky by the way that its row names.</summary>
    public void RequestBuySkyItem(int skyId, Action<NetReply<BuySkyItemResData>> then) =>
        Change(NetMessageId.PETHOME_BUY_SKY_ITEM, new BuySkyItemReq(skyId), then, (_, bought) =>
        {
            var isNew = bought.changeItemList.Exists(total => total.Gain > 0);
            if (isNew && GetSkyById(skyId) is { IsOwned: true } sky) sky.IsShowNewTag = true;
        });
}
