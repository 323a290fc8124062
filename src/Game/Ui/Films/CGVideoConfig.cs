using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Which film is shown, how, and whom it concerns.</summary>
internal sealed record CGVideoConfig(CGVideoType type, LanguageType languageType, CGVideoShowType showType)
{
    public bool skipBtnEnable { get; init; }
    public bool playMusicBgEnable { get; init; }
    public PlayOrientationType playOrientation { get; init; }
    public Action? skipBtnCallBack { get; init; }
    public Action<FilmPlayer>? prepareCompletedCallBack { get; init; }
    public Action<FilmPlayer?>? playEndCallBack { get; init; }
    public Action<FilmPlayer, string>? errorReceivedCallBack { get; init; }

    /// <summary>The name of the film and of its bundle; a film of one language has that behind its own.</summary>
    public string ClipName => languageType == LanguageType.None ? type.ToString() : $"{type}_{languageType}";
}
