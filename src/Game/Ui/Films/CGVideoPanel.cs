using System.Globalization;
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Ui;

/// <summary>
/// Shows a film over everything. Until the film is on the device, the loading panel covers it. In the place of an ad, the player can
/// close it only after some seconds.
/// </summary>
public sealed class CGVideoPanel : DataPanelBase
{
    private const string FilmFolder = "Assets/Level/Video/";
    private const float LongestCover = 10;
    private const float UprightScreen = 16f / 9;
    private const float LowerOnWideScreens = 100;

    public SceneObject CloseBtnObj = null!;
    public SceneObject PortraitSkipBtn = null!;
    public SceneObject LandscapeSkipBtn = null!;
    public SceneObject TimeDownObj = null!;
    public Text TimeDownText = null!;
    public RawImage RawImage = null!;
    public FilmPlayer Player = null!;

    private CGVideoConfig? film;
    private int showSeconds = 10;
    private bool isCovered;
    private bool isMusicStopped;

    private static SoundManager? Sound => GameManager.Instance?.SoundManager;

    private bool IsAd => film?.ShowType == CGVideoShowType.Ad;

    public override void Init(object? data)
    {
        if (data is not CGVideoConfig config) return;

        film = config;
        var isUpright = config.PlayOrientation == PlayOrientationType.portrait;
        PortraitSkipBtn.SetActive(config.SkipBtnEnable && isUpright);
        LandscapeSkipBtn.SetActive(config.SkipBtnEnable && !isUpright);
        TimeDownObj.SetActive(IsAd);
        if (IsAd) TimeManager.OnSecondsChange.Add(OnSecondsChange);

        Player.IsMuted = !new StoredInt("soundIsOpen", KeyStore.Device, fallback: 1).IsSet;
        BrenAssetBundleManager.LoadAssetVideo(config.ClipName, Player, FilmFolder, OnLoaded);
    }

    /// <summary>Cleans up however the panel is closed.</summary>
    public override void Reset()
    {
        TimeManager.OnSecondsChange.Remove(OnSecondsChange);
        OpenLoading(false);
        if (isMusicStopped) Sound.OrNone()?.ResumeSoundBg();
        if (film is not null) BrenAssetBundleManager.UnloadAssetBundle(film.ClipName, false);
    }

    public void OnSkipBtnCallBack() => End(film?.SkipBtnCallBack);

    public void OnCloseBtnCallBack() => End(() => film?.PlayEndCallBack?.Invoke(null));

    protected override void OnCreated()
    {
        Player.Prepared.Add(PrepareCompleted);
        Player.Ended.Add(EndReached);
        Player.Failed.Add(ErrorReached);
    }

    protected override void OnStart()
    {
        if (film is null) return;
        FitPicture(film.PlayOrientation);
        if (Player.Picture is not null) return;

        // The first frame takes a moment to decode, in which the screen below stays in sight.
        Get<PanelGroup>()!.Alpha = 0;
        if (Player.Clip == null) OpenLoading(true);
    }

    private void OnLoaded(bool isLoaded)
    {
        // A missing film counts as ended, so that its end callback still runs.
        if (!isLoaded) OnCloseBtnCallBack();
    }

    private void PrepareCompleted(FilmPlayer sender)
    {
        (RawImage.Texture, RawImage.Enabled) = (sender.Picture, true);
        film?.PrepareCompletedCallBack.Raise(sender);
        if (film is { PlayMusicBgEnable: false })
        {
            Sound.OrNone()?.StopSoundBg();
            isMusicStopped = true;
        }

        Get<PanelGroup>()!.Alpha = 1;
        OpenLoading(false);
    }

    private void EndReached(FilmPlayer sender)
    {
        if (IsAd) OfferToClose();
        else End(() => film?.PlayEndCallBack?.Invoke(sender));
    }

    private void ErrorReached(FilmPlayer sender, string message) => End(() => film?.ErrorReceivedCallBack?.Invoke(sender, message));

    private void End(Action? callback)
    {
        callback.Raise();
        UIManager.Instance.HideOwn(GameState.CGVideoPanel, this);
    }

    private void OnSecondsChange(DateTime now)
    {
        showSeconds--;
        TimeDownText.Text = showSeconds.ToString(CultureInfo.InvariantCulture);
        if (showSeconds <= 0) OfferToClose();
    }

    /// <summary>The button takes the place of the countdown, which a short film doesn't see to its end.</summary>
    private void OfferToClose()
    {
        TimeDownObj.SetActive(false);
        CloseBtnObj.SetActive(true);
    }

    /// <summary>Covers the panel while the film is on its way, but not for ever.</summary>
    private void OpenLoading(bool isOpen)
    {
        if (isCovered == isOpen) return;
        isCovered = isOpen;
        Get<PanelGroup>()!.Alpha = isOpen ? 0 : 1;
        if (isOpen)
        {
            UIManager.Instance.ShowUI(GameState.Loading);
            Animate.Call(LongestCover, () => OpenLoading(false), this);
        }
        else
        {
            Animate.Kill(this);
            UIManager.Instance.HideUI(GameState.Loading);
        }
    }

    /// <summary>Makes a film for an upright phone fill the screen.</summary>
    private void FitPicture(PlayOrientationType orientation)
    {
        var (width, height) = (App.Current.Screen.ColumnWidth, (float)App.Current.Screen.Height);
        var picture = RawImage.Owner;
        if (orientation == PlayOrientationType.landscape)
        {
            if (!U2Utils.CheckCurrDeviceIsPad()) picture.LocalScale = new Vector3(MathF.Max(width / height * UprightScreen, 1), 1, 1);
            return;
        }

        var tallness = height / width / UprightScreen;
        var scale = tallness < 1 ? 1 / tallness : tallness;
        picture.LocalScale = new Vector3(scale, scale, 1);
        if (tallness < 1) picture.LocalPosition -= new Vector3(0, LowerOnWideScreens, 0);
    }
}
