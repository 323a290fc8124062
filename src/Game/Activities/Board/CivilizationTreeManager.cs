using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Board;

/// <summary>The tree that grows while the player is away.</summary>
public sealed class CivilizationTreeManager : InnerSingleton<CivilizationTreeManager>
{
    [Pending("civilization tree")]
    public int _curTreeId;

    [Pending("civilization tree")]
    public bool IsActived(Kit kit = Kit.None) => false;

    [Pending("civilization tree")]
    public bool IsRedPoint() => false;

    /// <summary>The tree's panel closes onto the one that opened it, instead of the home screen.</summary>
    [Pending("civilization tree")]
    public bool isNeedBackToFromSourcePanel { get; set; }

    /// <summary>What the server last said about the tree; null before its first answer.</summary>
    [Pending("civilization tree")]
    public CivilizationTreeGlobalData? GetCivilizationTreeGlobalData() => null;

    /// <summary>The picture of a fruit of the present tree.</summary>
    [Pending("civilization tree")]
    public Sprite? GetMainProperMainFruitSprite(CTreeMainPropertiesType type) => null;

    /// <summary>The picture of a fruit of the second kind.</summary>
    [Pending("civilization tree")]
    public Sprite? GetNewMainProperMainFruitSprite(CTreeMainPropertiesType type) => null;

    /// <summary>Raised with true when a film begins and with false when it is over.</summary>
    [Pending("civilization tree")]
    public Action<bool>? OnCgVideoPanelShowOrClose;

    [Pending("civilization tree")]
    public bool GetCivilizationTreeGuide(int step) => true;
}
