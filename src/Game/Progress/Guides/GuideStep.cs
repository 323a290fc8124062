using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Progress;

/// <summary>What the guide panel shows for one step, and what completes it. Places are canvas units from the middle.</summary>
public sealed record GuideStep(string Module, int Number, Action? OnDone)
{
    private const float UsualTypingInterval = 0.03f;

    /// <summary>A step of a guide with a row in the table, which says whether it is forced.</summary>
    public GuideStep(GuideIdType guide, int number, Action? onDone)
        : this(GuideHelper.Instance.GetGuideKeyByType(guide), number, onDone) =>
        (IsUnforced, OnlyLoadLocal) = (!GuideHelper.Instance.GetIsForceGuide(guide), false);

    /// <summary>The control that stays lit.</summary>
    public SceneObject? Target { get; init; }

    /// <summary>What stays lit instead of a control: a place in the world and its size there.</summary>
    public (Vector3 Position, Vector2 Size)? WorldTarget { get; init; }

    /// <summary>A picture inside the lit area.</summary>
    public Sprite? TargetSprite { get; init; }

    public string Message { get; init; } = "";

    /// <summary>Zero keeps the place of the layout. The bubble moves aside if it would cover the target.</summary>
    public Vector3 DialogPosition { get; init; }

    /// <summary>The least height of the bubble.</summary>
    public float DialogHeight { get; init; }

    /// <summary>Seconds for each typed character; 0 shows the message at once.</summary>
    public float TypingInterval { get; init; }

    public bool ShowsHead { get; init; }

    public Sprite? HeadSprite { get; init; }

    /// <summary>Zero puts the hand on the target.</summary>
    public Vector3 HandPosition { get; init; }

    /// <summary>Places that the hand visits in turn.</summary>
    public IReadOnlyList<Vector3> HandCycle { get; init; } = [];

    /// <summary>The step only explains, so any tap ends it, unless it closes by itself.</summary>
    public bool HidesHand { get; init; }

    public bool HidesShade { get; init; }

    public bool LetsTouchesThrough { get; init; }

    /// <summary>Only a hand and a message over a screen that stays usable. Any click ends the step, also one beside the target.</summary>
    public bool IsUnforced { get; init; }

    public bool CompletesOnTarget { get; init; } = true;

    public bool CompletesOnAnyTouch { get; init; }

    /// <summary>Seconds after which the panel closes and calls back.</summary>
    public float? ClosesAfter { get; init; }

    /// <summary>The step counts as done when its time runs out.</summary>
    public bool CompletesOnTimeout { get; init; }

    public bool OnlyLoadLocal { get; init; } = true;

    /// <summary>The panel stands in front of models in the interface.</summary>
    public bool IsInFront { get; init; }

    /// <summary>A step in which the guide character types the message.</summary>
    public static GuideStep Spoken(GuideIdType guide, int number, string message, Action? onDone) =>
        new GuideStep(guide, number, onDone).Saying(message);

    /// <summary>Lets the guide character type the message.</summary>
    public GuideStep Saying(string message) => this with
    {
        Message = message,
        DialogHeight = GuideMgr.DialogH,
        TypingInterval = UsualTypingInterval,
        ShowsHead = true,
    };

    /// <summary>What an unforced step shows, which is less than a forced one.</summary>
    internal GuideStep AsHint() => new(Module, Number, OnDone)
    {
        Target = Target,
        Message = Message,
        DialogPosition = DialogPosition,
        DialogHeight = DialogHeight,
        ShowsHead = ShowsHead,
        HidesHand = HidesHand,
        IsUnforced = true,
        HidesShade = true,
        LetsTouchesThrough = true,
        OnlyLoadLocal = OnlyLoadLocal,
    };
}
