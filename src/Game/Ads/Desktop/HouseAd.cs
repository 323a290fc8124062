using Brenvale.Engine;

namespace Brenvale.Game.Ads;

/// <summary>
/// An ad that fills the screen. It is no panel, since a level may start and hide all panels beneath it. While it shows, the game's time
/// stands still and only the ad takes touches and the back key.
/// </summary>
public sealed class HouseAd : Component
{
    private const float VideoSeconds = 6;
    private const float InterstitialSeconds = 2;

    public SceneObject Films = null!;
    public SceneObject Captions = null!;
    public SceneObject CloseBtn = null!;
    public SceneObject RewardChip = null!;
    public Text RewardText = null!;
    public Image Fill = null!;

    private float seconds;
    private float time;
    private float formerTimeScale;
    private Action onClick = null!;
    private Action<bool>? onClosed;

    internal AdsStyles Format { get; private set; }

    /// <param name="turn">Counts the ads so far; the films take turns.</param>
    /// <param name="closeDelay">The seconds for which a native ad hides its close button.</param>
    /// <param name="onClosed">Gets whether the ad was seen to its end.</param>
    public static HouseAd Show(AdsStyles format, int turn, float closeDelay, Action onClick, Action<bool> onClosed)
    {
        var ad = Resources.Load<SceneObject>("prefab/UI/Ad/HouseAd")!.Copy().Get<HouseAd>()!;
        (ad.Format, ad.onClick, ad.onClosed) = (format, onClick, onClosed);
        ad.seconds = format switch { AdsStyles.Video => VideoSeconds, AdsStyles.Interstitial => InterstitialSeconds, _ => closeDelay };
        ad.Begin(turn);
        return ad;
    }

    public void Close(bool isWatched)
    {
        if (onClosed is not { } closed) return;
        onClosed = null;
        App.Current.Clock.TimeScale = formerTimeScale;
        App.Current.Get<Gestures>().IsSuspended = false;
        InputManager.Instance.Exclusive = null;
        Owner.Destroy();
        closed(isWatched);
    }

    protected override void OnFrame()
    {
        time += App.Current.Clock.UnscaledFrameTime;
        Refresh();
        if (Format == AdsStyles.Interstitial && time >= seconds) Close(true);
    }

    private void Begin(int turn)
    {
        Owner.IsKept = true;
        (formerTimeScale, App.Current.Clock.TimeScale) = (App.Current.Clock.TimeScale, 0);
        App.Current.Get<Gestures>().IsSuspended = true;
        InputManager.Instance.Exclusive = OnClose;

        var shown = turn % Films.Children.Count;
        Films.Children[shown].Get<HouseFilm>()!.Enabled = Format == AdsStyles.Video;
        Films.Children[shown].SetActive(true);
        Captions.Children[shown].SetActive(true);
        RewardChip.SetActive(Format == AdsStyles.Video);
        Refresh();
    }

    private void Refresh()
    {
        var isOver = time >= seconds;
        Fill.FillAmount = isOver ? 1 : time / seconds;
        RewardText.Text = isOver ? Texts.Get(TextId.AdRewardEarned) : Texts.Get(TextId.AdRewardIn, (int)MathF.Ceiling(seconds - time));
        CloseBtn.SetActive(Format == AdsStyles.Video || isOver);
    }

    private void OnClose()
    {
        if (CloseBtn.ActiveSelf) Close(time >= seconds);
    }

    private void OnClick() => onClick();
}
