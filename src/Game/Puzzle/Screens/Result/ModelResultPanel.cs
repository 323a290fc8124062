/*
 * Gives derived result screens their common behaviour, while they supply their state, the continue
 * button and the payment of what is owed. OnStart fixes the level and begins with the normal view;
 * ShowCameraView then swaps that view with the live camera's. Leaving goes through ExitBattling,
 * which blocks touches and hands over to ResultExit.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>What the result screens of single models share: photos, the live camera, another try and the way out.</summary>
public abstract class ModelResultPanel : Component, IResultScreen
{
    public SceneObject NormalShow = null!;
    public LiveCameraView CameraShow = null!;
    public ResultPictures Pictures = null!;

    /// <summary>Swallows touches from the payment or the exit on.</summary>
    public SceneObject Shield = null!;

    public abstract GameState State { get; }

    public PuzzleName Level { get; private set; }

    protected static PuzzleManager Play => PuzzleManager.Instance;

    public abstract void OnClickContinueBtn();

    public abstract void PayOwed(Action goOn);

    /// <summary>
    /// showsInterstitial has no effect here. Since the panel does not stay in sight, ResultExit
    /// hides it before it ends the battle.
    /// </summary>
    public void ExitBattling(bool showsInterstitial)
    {
        Shield.SetActive(true);
        ResultExit.Run(this, staysInSight: false);
    }

    public virtual void ShowCameraView(bool isShown)
    {
        NormalShow.SetActive(!isShown);
        CameraShow.Owner.SetActive(isShown);
    }

    public void OnClickCamera() => CameraShow.OpenCameraModel();

    public void OnClickReplayBtn() => UIManager.Instance.ShowCommonDialog(CommonDialogEnum.Replay, () =>
    {
        UIManager.Instance.HideUI(State);
        Play.Replay();
    });

    protected override void OnStart()
    {
        // Read once, so Level has its default value before OnStart.
        Level = Play.CurrentLevel;
        UIManager.Instance.SetAdapterScreen(AdapterScreen.AdapteScreen_Width);
        ShowCameraView(false);
        Pictures.Prepare(alwaysHasAlbum: true);
    }
}
