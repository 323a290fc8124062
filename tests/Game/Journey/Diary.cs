using Brenvale.Game.Progress;

namespace Brenvale.Game.Tests.Journey;

/// <summary>Records the traveller's taps, and the pop-ups that greet each return to a home screen.</summary>
internal sealed class Diary
{
    private const int StepsReported = 20;
    private readonly List<string> steps = [];

    /// <summary>Null while the player stays on a home screen.</summary>
    private List<string>? greetings;

    /// <summary>For each return home, what opened by itself before the player could tap there.</summary>
    public List<List<string>> Returns { get; } = [];

    public string LastSteps => string.Join('\n', steps.TakeLast(StepsReported));

    private static UIManager Ui => UIManager.Instance;

    public void NoteTap(GameState front, string control)
    {
        var open = Ui.OpenStates;
        steps.Add($"[{string.Join(' ', open)}] tap {control}");
        if (IsHome(front))
        {
            EndReturn();
            return;
        }

        greetings ??= [];
        if (!open.SkipLast(1).All(IsHome) || Greetings.AnswersTo(front) is null) return;

        // The steps of one guide count once.
        var name = Ui.GetObjByGameState(front)!.Get<GuideForcePanel>()?.Step.Module ?? $"{front}";
        if (!greetings.Contains(name)) greetings.Add(name);
    }

    public void NoteRestart()
    {
        steps.Add("restart");
        EndReturn();
        greetings = [];
    }

    private static bool IsHome(GameState screen) => screen is GameState.MainUI or GameState.MyWorld or GameState.FunctionEnterPanel;

    private void EndReturn()
    {
        if (greetings is not null) Returns.Add(greetings);
        greetings = null;
    }
}
