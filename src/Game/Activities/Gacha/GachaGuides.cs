using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Characters;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>The steps that lead from my world to a character's screen, and explain crystals and surplus pieces there.</summary>
public static class GachaGuides
{
    private const float TypingInterval = 0.03f;

    /// <summary>It ends on a character's screen, so it waits for the first character: before that it would start again and again.</summary>
    public static bool IsDue =>
        (RepeatGuide.Crystal.IsDue || RepeatGuide.Piece.IsDue) && CharacterDataManager.Instance.GetMaxUnlockedCharacterId() > 0;

    public static bool IsFinished => RepeatGuide.Crystal.IsDone && RepeatGuide.Piece.IsDone;

    /// <summary>Steps with a message have no hand, and end with any tap.</summary>
    public static void Show(int step, Vector3 handPos, SceneObject target, Action onDone)
    {
        if (IsFinished) return;

        var (text, y, height) = step switch
        {
            0 => (TextId.RepeatGuideIntro, -30, 200),
            3 => (TextId.RepeatGuidePieces, -450, 200),
            5 => (TextId.RepeatGuideCrystals, -30, 250),
            _ => (0, -450, 200),
        };
        var shown = new GuideStep(GuideModuleKeys.GachaCrystalAndPiece, step, onDone)
        {
            Target = target,
            Message = text == 0 ? "" : LanguageManager.WithLines(Texts.Get(text)),
            DialogPosition = new(0, y, 0),
            DialogHeight = height,
            TypingInterval = TypingInterval,
            HandPosition = handPos,
            ShowsHead = text != 0,
            HidesHand = text != 0,
            OnlyLoadLocal = false,
        };
        GuideMgr.Instance.Show(step < 2 ? UIGroup.FIRST : UIGroup.SECOND, shown);
    }
}
