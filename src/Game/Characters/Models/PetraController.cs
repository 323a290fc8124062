using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Characters;

/// <summary>In a level's preview, shows the two forms of a character in turn.</summary>
public sealed class PetraController : Component
{
    public float PreviewChangeTime = 10;

    private CharacterForm nextForm = CharacterForm.First;

    /// <summary>Stretches the interval so that a form is never cut off in the middle of its clip.</summary>
    internal static float Interval(float wanted, float clip)
    {
        if (clip <= 0) return wanted;

        var (seconds, clipSeconds) = ((int)wanted, (int)clip);
        if (clip >= wanted || clipSeconds == 0) return clip;
        return seconds % clipSeconds == 0 ? wanted : clip * (seconds / clipSeconds + 1);
    }

    protected override void OnStart()
    {
        if (!PuzzleManager.Instance.IsPreviewMode) return;

        var clip = Owner.GetBelow<Animator>(withInactive: true)?.Clips.FirstOrDefault();
        PreviewChangeTime = Interval(PreviewChangeTime, clip?.Seconds ?? 0);
        ShowCharacter();
        CallLater(ShowCharacter, PreviewChangeTime, every: PreviewChangeTime);
    }

    protected override void OnDestroyed()
    {
        if (PuzzleManager.Instance.IsPreviewMode) Owner.Destroy();
    }

    private void ShowCharacter()
    {
        Owner.SetActive(true);
        CharacterModel.ShowForm(Owner, nextForm);
        nextForm = nextForm == CharacterForm.First ? CharacterForm.Second : CharacterForm.First;
    }
}
