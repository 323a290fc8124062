using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Which film is shown, how, and whom it concerns.</summary>
internal sealed record CGVideoConfig(CGVideoType Type, LanguageType LanguageType, CGVideoShowType ShowType)
{
    public bool SkipBtnEnable { get; init; }
    public bool PlayMusicBgEnable { get; init; }
    public PlayOrientationType PlayOrientation { get; init; }
    public Action? SkipBtnCallBack { get; init; }
    public Action<FilmPlayer>? PrepareCompletedCallBack { get; init; }
    public Action<FilmPlayer?>? PlayEndCallBack { get; init; }
    public Action<FilmPlayer, string>? ErrorReceivedCallBack { get; init; }

    /// <summary>The name of the film and of its bundle; a film of one language has that behind its own.</summary>
    public string ClipName => LanguageType == LanguageType.None ? Type.ToString() : $"{Type}_{LanguageType}";
}
