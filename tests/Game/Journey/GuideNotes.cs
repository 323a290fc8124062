/*
 * Collects, frame by frame, which texts the player is shown, for comparison with a record at the
 * end of a journey. Update looks for open guide panels, level hints, questions and toasts, and
 * writes each as a line under a key. Texts go through NumberOf, so the lines hold what
 * NumberedTexts makes of them. Guide steps keep their latest description, while hints and messages
 * keep their first.
 */
using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Tests.Records;

namespace Brenvale.Game.Tests.Journey;

/// <summary>Notes what the steps of guides, the hints in levels and the short messages say.</summary>
internal sealed class GuideNotes
{
    private static readonly GameState[] guides = [GameState.GuideForcePanel, GameState.GuideForceOneClickStitchingPanel];
    private static readonly GameState[] levels = [GameState.BattleUI, GameState.kitBattlePanel];

    /// <summary>
    /// Skipped when looking for the screen below a message, which would otherwise be reported as
    /// lying over itself.
    /// </summary>
    private static readonly GameState[] messages = [GameState.ToastPrefab, GameState.CommonDialog];

    private readonly Dictionary<string, string> lines = [];
    /// <summary>
    /// Remembers results by shown text, since Update asks for the same texts in frame after frame.
    /// </summary>
    private readonly Dictionary<string, string> numbers = [];

    /// <summary>What each step showed last, by its guide and number, and on which screen each message appeared.</summary>
    public IReadOnlyDictionary<string, string> Lines => lines;

    /// <summary>The guides of which a step was shown.</summary>
    public HashSet<string> Modules { get; } = [];

    private static UIManager Ui => UIManager.Instance;

    /// <summary>Call it in every frame, since a message is soon gone.</summary>
    public void Update()
    {
        foreach (var panel in guides.Select(Find<GuideForcePanel>).OfType<GuideForcePanel>())
        {
            Modules.Add(panel.Step.Module);
            // Overwritten in each frame, so a step that fills in gradually is recorded as it
            // looked last.
            lines[$"{panel.Step.Module} {panel.Step.Number}"] = Describe(panel);
        }

        Note("hint", levels.Select(Find<GuideBubble>).FirstOrDefault(bubble => bubble is { IsRunning: true })?.Words);
        Note("question", Find<CommonDialog>(GameState.CommonDialog)?.BodyInfoText);
        Note("message", Find<ToastHandler>(GameState.ToastPrefab)?.ToastTxt);
    }

    /// <summary>
    /// Gives null both when the panel is not open and when it has no such component, so callers
    /// need no check of their own.
    /// </summary>
    private static T? Find<T>(GameState panel) where T : Component =>
        Ui.GetObjByGameState(panel).OrNone()?.GetAllBelow<T>().FirstOrDefault();

    private void Note(string kind, Text? words)
    {
        if (words is null) return;
        var said = NumberOf(words.Text);
        // If the number were "#120(5)", the key of a message would be "message 120" and the value
        // would keep the whole number. The same text with another value in brackets thus adds no
        // line, and TryAdd keeps the first screen. Last throws unless a state other than a message
        // is open.
        lines.TryAdd($"{kind} {said.Trim('#').Split('(')[0]}", $"{said}; over {Ui.OpenStates.Last(state => !messages.Contains(state))}");
    }

    private string Describe(GuideForcePanel panel)
    {
        var step = panel.Step;
        string?[] parts =
        [
            step.Message == "" ? null : NumberOf(step.Message),
            panel.Spotlight.HasTarget ? $"lights {step.Target.OrNone()?.Name ?? "a place"}" : null,
            PointedControls.Describe(panel),
            step.IsUnforced ? "unforced" : null,
            panel.Dialog.HeadIcon.IsRunning ? $"said by {panel.Dialog.HeadIcon.Sprite?.Name}" : null,
            panel.Dialog.TapSign.IsActive ? "ends by any click" : null,
        ];
        // Parts that do not apply are null and drop out here; a step without any part still gets a
        // line.
        return string.Join("; ", parts.OfType<string>().DefaultIfEmpty("nothing"));
    }

    private string NumberOf(string shown)
    {
        if (!numbers.TryGetValue(shown, out var number)) numbers[shown] = number = NumberedTexts.NumberOf(shown);
        return number;
    }
}
