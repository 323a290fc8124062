using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Shows the films with which some activities begin. Its options count for the next film only.</summary>
public sealed class CGVideoManager : InnerSingleton<CGVideoManager>
{
    /// <summary>Lets the player skip the film.</summary>
    public bool skipBtnEnable = true;

    /// <summary>Lets the music go on.</summary>
    public bool playMusicBgEnable;

    public PlayOrientationType playOrientation = PlayOrientationType.portrait;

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
            skipBtnEnable = skipBtnEnable,
            playMusicBgEnable = playMusicBgEnable,
            playOrientation = playOrientation,
            skipBtnCallBack = skipBtnCallBack,
            prepareCompletedCallBack = prepareCompletedCallBack,
            playEndCallBack = playEndCallBack,
            errorReceivedCallBack = errorReceivedCallBack,
        };
        ResetPlayVar();
        UIManager.Instance.ShowUIWithInputData(GameState.CGVideoPanel, uiGroup, film);
    }

    public void ResetPlayVar() => (skipBtnEnable, playMusicBgEnable, playOrientation) = (true, false, PlayOrientationType.portrait);
}
