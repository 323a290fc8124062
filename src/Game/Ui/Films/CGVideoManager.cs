using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Shows the films with which some activities begin. Its options count for the next film only.</summary>
public sealed class CGVideoManager : InnerSingleton<CGVideoManager>
{
    /// <summary>Lets the player skip the film.</summary>
    public bool SkipBtnEnable = true;

    /// <summary>Lets the music go on.</summary>
    public bool PlayMusicBgEnable;

    public PlayOrientationType PlayOrientation = PlayOrientationType.portrait;

    /// <param name="playEndCallBack">Gets no player when the film was missing, or when the player closed the panel.</param>
    public void PlayCGVideo(
        CGVideoType type,
        LanguageType languageType = LanguageType.None,
        Action? skipBtnCallBack = null,
        Action<FilmPlayer>? prepareCompletedCallBack = null,
        Action<FilmPlayer?>? playEndCallBack = null,
        Action<FilmPlayer, string>? errorReceivedCallBack = null,
        UIGroup uiGroup = UIGroup.SECOND,
        CGVideoShowType showType = CGVideoShowType.Normal)
    {
        var film = new CGVideoConfig(type, languageType, showType)
        {
            SkipBtnEnable = SkipBtnEnable,
            PlayMusicBgEnable = PlayMusicBgEnable,
            PlayOrientation = PlayOrientation,
            SkipBtnCallBack = skipBtnCallBack,
            PrepareCompletedCallBack = prepareCompletedCallBack,
            PlayEndCallBack = playEndCallBack,
            ErrorReceivedCallBack = errorReceivedCallBack,
        };
        ResetPlayVar();
        UIManager.Instance.ShowUIWithInputData(GameState.CGVideoPanel, uiGroup, film);
    }

    public void ResetPlayVar() => (SkipBtnEnable, PlayMusicBgEnable, PlayOrientation) = (true, false, PlayOrientationType.portrait);
}
