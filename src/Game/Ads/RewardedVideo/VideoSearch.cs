/*
 * Searches for a rewarded video in a routine that runs on the button: it asks for an ad, waits for
 * one to become ready, and asks again. Success leads to AwaitEnd; failure leads to the button's
 * retry question or to the game's own film. The ad and the film both finish in the button's
 * OnVideoEnded, which calls End to clear the subscription, the music pause and the loading panel.
 * The try count outlives a single search, so retries add up.
 */
using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Ads;

/// <summary>Finds and shows the video of one button. Where there is none after some tries, it plays the game's own film.</summary>
internal sealed class VideoSearch(WatchVideoBtn button)
{
    private const int MostTries = 4;
    private const int MostWaitsForAd = 10;
    private const float SecondsPerWait = 0.5f;
    private Routine? search;
    private Subscription? awaited;
    private int tries;
    private bool isLoadingShown;
    private bool isMusicPaused;

    /// <summary>The film earns nothing.</summary>
    public bool IsOwnFilm { get; private set; }

    private static AdsMgr Ads => AdsMgr.Instance;

    private static SoundManager? Sound => GameManager.Instance?.SoundManager.OrNone();

    public void Start()
    {
        button.StopRoutine(search);
        search = button.StartRoutine(Search());
    }

    /// <summary>The next search counts its tries anew.</summary>
    public void GiveUp() => tries = 0;

    public void End()
    {
        (IsOwnFilm, tries) = (false, 0);
        button.StopRoutine(search);
        Uncover();
        awaited?.End();
        awaited = null;
    }

    public void Uncover()
    {
        HideLoading();
        if (isMusicPaused) Sound.OrNone()?.ResumeSoundBg();
        isMusicPaused = false;
    }

    private IEnumerator Search()
    {
        if (UIManager.Instance.Show<LoadingPanel>(GameState.Loading, UIGroup.FIRST) is { } loading)
            loading.LoadingTxt.Text = Texts.Get(TextId.AdLookingForVideo);
        isLoadingShown = true;
        if (!TryShow(isRetry: false))
        {
            // Waits 10 times 0.5 seconds at most, so 5 seconds, and stops early once an ad is
            // ready. The second request goes out either way.
            for (var waits = 0; waits < MostWaitsForAd && !Ads.CheckRewardedVideoAdIsReady(); waits++)
                yield return Wait.Seconds(SecondsPerWait);
            if (!TryShow(isRetry: true))
            {
                HideLoading();
                // A failed search costs two tries: the first ends at 2 and asks the player, a
                // retry ends at 4 and plays the film.
                if (tries >= MostTries) PlayOwnFilm();
                else button.OnNoVideo();
                yield break;
            }
        }

        AwaitEnd();
        yield return Wait.Seconds(1);
        HideLoading();
    }

    private bool TryShow(bool isRetry)
    {
        tries++;
        return Ads.ShowRewardVideoAd((long)button.RewardType, (int)PuzzleManager.Instance.CurrentLevel, 0, isRetry ? 1 : 0);
    }

    private void AwaitEnd()
    {
        Sound.OrNone()?.PauseSoundBg(false);
        isMusicPaused = true;
        awaited ??= button.Listen(Ads.VideoEnded, button.OnVideoEnded);
        Ads.EnterRewardType = button.RewardType;
    }

    private void PlayOwnFilm()
    {
        (IsOwnFilm, tries) = (true, 0);
        AwaitEnd();
        var films = CGVideoManager.Instance;
        (films.SkipBtnEnable, films.PlayMusicBgEnable) = (false, false);
        films.PlayCGVideo(
            CGVideoType.Gacha,
            playEndCallBack: _ => EndOwnFilm(isWatched: true),
            errorReceivedCallBack: (_, _) => EndOwnFilm(isWatched: false),
            showType: CGVideoShowType.Ad);
    }

    private void EndOwnFilm(bool isWatched)
    {
        // Raised before the check for a destroyed button, so listeners hear that the film is over
        // even when its button is gone.
        Ads.WatchVideoShowState.Raise(false);
        if (button.IsDestroyed) return;
        // The button grants nothing for a watched video unless this type matches its own, so it is
        // set just for the call.
        Ads.CloseRewardType = button.RewardType;
        button.OnVideoEnded(isWatched);
        Ads.CloseRewardType = WatchVideoRewardType.NONE;
    }

    private void HideLoading()
    {
        if (isLoadingShown) UIManager.Instance.HideUI(GameState.Loading);
        isLoadingShown = false;
    }
}
