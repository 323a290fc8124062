/*
 * Answers as a game without hints inside its levels: the query is false and the other calls change
 * nothing.
 */
using System.Numerics;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Progress;

/// <summary>The short hints inside a level.</summary>
public sealed partial class GuideHelper
{
    [Pending("tutorial")]
    public bool IsShowBattleGuide(PuzzleName puzzleName) => false;

    /// <summary>
    /// Returns without invoking callBack, so a caller's next step must not depend on it.
    /// </summary>
    [Pending("tutorial")]
    public void ShowBattleGuideInfo(UIGroup group, int step, Action? callBack, Vector2 pos, string msg = "", float dialogHeigh = 0) { }

    /// <summary>
    /// Stays 0 whatever is passed to ChangeCurPieceCount.
    /// </summary>
    [Pending("tutorial")]
    public int GetCurChangePieceCount() => 0;

    [Pending("tutorial")]
    public void ChangeCurPieceCount(int iCount) { }

    [Pending("tutorial")]
    public void ResetCurChangePieceCount() { }

    [Pending("tutorial")]
    public void ResetBattleGuideData() { }

    [Pending("tutorial")]
    public void ForceFinishModule(GuideIdType type, bool value)
    {
    }
}
