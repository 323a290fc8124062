using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Tests.Journey;

/// <summary>Finds the way through the screens by touches alone, and answers whatever comes in between.</summary>
internal sealed class Traveller(TestGame game)
{
    private const float LongFrame = 0.1f;
    private const float LongDrag = 200;
    private const int MostTurns = 120;
    private const int MostClaims = 10;
    private const int WheelNotches = 4;
    private const int MostWheelTurns = 30;

    /// <summary>The panel on top; my world's entrance column counts as my world.</summary>
    public static GameState Front =>
        UIManager.Instance.OpenStates.LastOrDefault(state => state != GameState.FunctionEnterPanel);

    public Diary Diary { get; } = new();

    /// <summary>A guide can lead into the second world's first level.</summary>
    private static bool IsInScoredLevel =>
        Front == GameState.BattleUI && SecondWorldManager.Instance.GetIsLevelBelongSecondWorld(PuzzleManager.Instance.CurrentLevel);

    public bool Sees(string control) => game.Hand.Sight.CanTouch(control);

    public void Tap(params string[] controls)
    {
        foreach (var control in controls)
        {
            Reach(control, () => Sees(control));
            TapFirst([control]);
        }
    }

    /// <summary>Taps the control that shows a text.</summary>
    public void TapText(string text)
    {
        var control = game.Hand.Sight.FindTouchable().LastOrDefault(control =>
            control.GetAllBelow<Text>().Any(shown => shown.Text == text));
        if (control is null) throw DeadEnd(text);

        Diary.NoteTap(Front, text);
        game.Hand.Click(control);
        Wait();
    }

    /// <summary>Scrolls a strip to what lies further right.</summary>
    public void DragLeft(string strip)
    {
        game.Hand.Drag(strip, new Vector2(-LongDrag, 0), 0.3f);
        Wait();
    }

    /// <summary>Wheels down a list and then up, until a row is in sight.</summary>
    public bool ScrollTo(RecyclingList list, string row)
    {
        Wheel(-WheelNotches, () => list.Offset > list.MaxOffset - 1);
        Wheel(WheelNotches, () => list.Offset < 1);
        return Sees(row);

        void Wheel(int notches, Func<bool> isAtEnd)
        {
            for (var turn = 0; turn < MostWheelTurns && !Sees(row) && !isAtEnd(); turn++)
            {
                game.Hand.MoveTo(list.Rect!.ScreenArea.Centre);
                game.Hand.Wheel(notches);
                Wait();
            }
        }
    }

    /// <summary>Taps the controls of one name on the screen in front until none is left.</summary>
    public void ClaimAll(string control)
    {
        var screen = Front;
        for (var claims = 0; Sees(control); claims++)
        {
            if (claims == MostClaims) throw DeadEnd($"the last {control}");
            Tap(control);
            SettleOn(screen);
        }
    }

    /// <summary>Goes to a screen and stays until nothing more greets the player there.</summary>
    public void SettleOn(params GameState[] screens) => Reach($"{screens[0]}", () =>
    {
        if (!screens.Contains(Front)) return false;
        Wait(1.2f);
        return screens.Contains(Front);
    });

    /// <summary>Answers pop-ups and leaves screens until the player is at a goal.</summary>
    public void Reach(string goal, Func<bool> isThere)
    {
        for (var turn = 0; turn < MostTurns; turn++)
        {
            game.App.RunUntil(() => Front != GameState.Loading || isThere(), wanted: $"The end of loading on the way to {goal}");
            var front = Front;
            if (Greetings.AnswersTo(front) is { } answers)
            {
                TapFirst(answers);
                continue;
            }

            if (isThere()) return;

            // The goal may still be sliding in.
            Wait();
            if (Front != front || Greetings.AnswersTo(front) is not null || isThere()) continue;
            if (IsInScoredLevel) PlayScoredLevel();
            else TapFirst(Greetings.WaysOutOf(front));
        }

        throw DeadEnd(goal);
    }

    /// <summary>Lets time pass in long frames, which keeps a whole week cheap.</summary>
    public void Wait(float seconds = 0.6f)
    {
        for (var time = 0f; time < seconds; time += LongFrame) game.App.Step(LongFrame);
        game.App.RunUntilIdle();
    }

    private void TapFirst(string[] controls)
    {
        if (controls.SelectMany(game.Hand.Sight.FindAll).FirstOrDefault() is { } control)
        {
            Diary.NoteTap(Front, control.Name);
            game.Hand.Click(control);
        }

        Wait();
    }

    /// <summary>Plays the scored level that is starting, to its result.</summary>
    public void PlayScoredLevel(GameState result = GameState.SecondWorldResultPanel, float pause = 0)
    {
        // A character greets the player first.
        Wait(6);
        new LevelHand(game.App, game.Hand) { WhileHeld = pause > 0 ? _ => Wait(pause) : null }.FinishLevel();
        SettleOn(result);
    }

    private InvalidOperationException DeadEnd(string goal)
    {
        var controls = game.Hand.Sight.FindTouchable().Select(control => control.Name).Distinct();
        var texts = UIManager.Instance.GetObjByGameState(Front).OrNone()?.GetAllBelow<Text>().Select(text => text.Text) ?? [];
        return new($"Dead end at {Front} on the way to {goal}. A new pop-up or screen needs its row in {nameof(Greetings)}.\n"
            + $"Controls: {string.Join(", ", controls)}\nTexts: {string.Join(" | ", texts)}\nLast taps:\n{Diary.LastSteps}");
    }
}
