/*
 * Chooses and opens the scene for a visit, starting from Load. A pet home gets its data and then
 * its state; otherwise the small house is tried, and a level is the fallback. A level that is not
 * on the device is downloaded first, with handlers on the static events of AssetProvider that lead
 * to Enter or StopWaiting. The isWaiting field records that this loader holds those handlers and
 * the IsNotEnterLevel flag.
 */
using Brenvale.Game.Assets;
using Brenvale.Game.Pets;
using Brenvale.Game.Puzzle;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>Loads the scene that the viewed player shows to visitors: a level, the small house or the pet home.</summary>
internal sealed class WorldLoader
{
    private bool isWaiting;

    public static bool IsIn(StateName state) => SceneKind.State == state;

    public void Load(int lookHome)
    {
        // A repeated call for a level does nothing once the visit state is active, so the running
        // scene is not loaded again.
        if (lookHome != 0) LoadPetHome();
        else if (IsIn(StateName.OtherPlayerInfoLevelState)) return;
        else if (!TryLoadSmallHouse()) LoadLevel(Viewed.GetPlayerWorldPuzzleName());
    }

    public void StopWaiting()
    {
        // The guard makes repeated calls harmless and keeps a loader that is not waiting from
        // clearing the shared flag.
        if (!isWaiting) return;

        isWaiting = AssetProvider.Instance.IsNotEnterLevel = false;
        AssetProvider.DownloadFinished.Remove(OnDownloaded);
        AssetProvider.DownloadFailed.Remove(OnFailed);
        AssetProvider.ConnectionFailed.Remove(StopWaiting);
        AssetProvider.DownloadCancelled.Remove(StopWaiting);
    }

    private static void LoadPetHome()
    {
        // The data goes in before the state changes. A pet home that is already open is redrawn,
        // because its state is active.
        PetHomeManager.Instance.SetPetHomeData(Viewed.GetOtherPlayerDataMsgData()?.allHomeData, Viewed.IsDataFromOtherUser());
        if (IsIn(StateName.PetHomeState)) PetHomeManager.Instance.ShowHome();
        else GameApp.State.ActiveState(StateName.PetHomeState);
    }

    private static bool TryLoadSmallHouse()
    {
        var (world, house) = (PlayerWorldManager.Instance, SmallHouseManager.Instance);
        var room = Viewed.GetOtherPlayerDataMsgData() is { lookRoomId: > 0 } data ? data.allLandRoom : null;
        // False leaves the state untouched, so Load can go on to the level. For another player a
        // lookRoomId of 0 leaves room null and ends here.
        if (Viewed.IsFromMyself() ? !world.IsSetSmallHouseToMyWorld() : room is null || !house.TryLookAtRoom(room)) return false;

        GameApp.State.ActiveState(StateName.OtherPlayerInfoLevelState);
        GameManager.Instance?.SwitchScene(Viewed.IsFromMyself() ? world.GetSmallHouseSceneName() : SmallHouseState.SceneName, "");
        return true;
    }

    private static void Enter(PuzzleName level)
    {
        GameApp.State.ActiveState(StateName.OtherPlayerInfoLevelState);
        AssetProvider.Instance.LoadLevelAsync(level, BundleNames.Scene(level), onFailed: () =>
        {
            Viewed.ExitOtherPlayerScene();
            Tell(TextId.NoConnection);
        });
    }

    private void LoadLevel(PuzzleName level)
    {
        if (AssetProvider.IsLevelDownloaded(level))
        {
            Enter(level);
            return;
        }

        // An earlier wait is dropped first, so its handlers are not registered twice.
        StopWaiting();
        isWaiting = AssetProvider.Instance.IsNotEnterLevel = true;
        AssetProvider.DownloadFinished.Add(OnDownloaded);
        AssetProvider.DownloadFailed.Add(OnFailed);
        AssetProvider.ConnectionFailed.Add(StopWaiting);
        AssetProvider.DownloadCancelled.Add(StopWaiting);
        AssetProvider.DownloadODR(level);
    }

    private void OnDownloaded(PuzzleName level)
    {
        // The event reports any finished level, so one that is not the viewed world is ignored and
        // the wait goes on.
        if (level != Viewed.GetPlayerWorldPuzzleName()) return;

        // The download panel reads the flag after this event; it is cleared when the visit ends.
        AssetProvider.DownloadFinished.Remove(OnDownloaded);
        Enter(level);
    }

    /// <summary>Other levels and single bundles may fail meanwhile.</summary>
    private void OnFailed(PuzzleName level)
    {
        if (level == Viewed.GetPlayerWorldPuzzleName()) StopWaiting();
    }
}
