/*
 * Carries out one script command at a time, given as a list of words, against the running game.
 * Run offers the words first to the commands that act as a player, then to those that look, wait
 * or control the program. Player commands find their point through Reach and act through one
 * shared hand, and nearly all end with Settle, so that the next command meets a game that has
 * reacted. Waiting in this class comes down to Step, which advances the game by one frame.
 * RunAfterLanding is for actions that need the first screen.
 */
using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Ui;

namespace Brenvale.Desktop.Scripting;

/// <summary>The commands of a script. Their seconds are the game's, so a script plays alike on a slow machine.</summary>
public sealed class ScriptCommands
{
    /// <summary>
    /// Nothing ties this text to the switches below, so a changed command must be changed here by
    /// hand. The 6 seconds and the half second written out under click are Patience and Pause.
    /// </summary>
    private const string Help = """
        A TARGET is a name (BuyBtn, ShopPanel/BuyBtn), a shown text ("Buy") or pixels from the upper left (270,800); BuyBtn@2 is the second.
          look                    lists the open panels, what can be touched, and the texts
          click TARGET            waits up to 6 seconds for it, clicks, and waits for the server and half a second
          tap TARGET              clicks without waiting afterwards
          try TARGET              clicks if it is there
          drag TARGET TARGET      hold TARGET SECONDS     wheel TARGET NOTCHES     type "text"     key Back
          press TARGET            move TARGET     release (a drag in steps, to look at what is held)
          wait SECONDS            until TARGET|PANEL [SECONDS]
          place [COUNT]           drags pieces of the running level onto their places; "finish" places all
          capture FILE.png        size WIDTH HEIGHT       open STATE
          panels FOLDER [WORD...] saves a picture of every panel, or of those whose state or template holds a word
          record FILE.wav         records the sound from now on and prints each one's name; "record" saves the file
          draw N                  draws only every n-th frame, which saves most of the time without a graphics card
          options                 lists the debug options; "option NAME [VALUE]" calls or sets one
          watch                   prints goods, characters, levels and placed pieces after each frame that changed them or sent a request
          server stop|start       quit                    kill (ends the process without any saving)
        """;

    /// <summary>
    /// Other limits are multiples of this: until gives up after 5 times as long, 30 seconds, and
    /// the first screen gets 10 times, 60 seconds.
    /// </summary>
    private const float Patience = 6;
    /// <summary>
    /// The grain of waiting: a wait is rounded up to whole frames, so 0.25 seconds takes three of
    /// them, 0.3 seconds.
    /// </summary>
    private const float LongFrame = 0.1f;
    private const float Pause = 0.5f;
    private readonly App app;
    private readonly WindowHost? window;
    private readonly Hand hand;
    private readonly ScriptTargets targets;
    private readonly Lazy<ScriptOptions> options = new();
    /// <summary>
    /// Also decides how Step advances the game, so it has to be null whenever no recording runs.
    /// </summary>
    private SoundRecording? recording;

    public ScriptCommands(App app, WindowHost? window)
    {
        (this.app, this.window) = (app, window);
        // Without a window, or when no system mouse is found for it, the hand gets null in place
        // of a way to send.
        hand = new Hand(app, window is null ? null : SystemMouse.Find(app, window) is { } mouse ? mouse.Send : null);
        targets = new ScriptTargets(app, hand.Sight);
    }

    /// <summary>
    /// A new object on each access, but with the same hand, so the pointer carries over between
    /// level commands and the others.
    /// </summary>
    private LevelHand Level => new(app, hand);

    public void Run(string[] words)
    {
        // A known command with the wrong number of words matches no case either, so "click" alone
        // ends here as unknown.
        if (!RunInput(words) && !RunControl(words)) throw new InvalidOperationException("Unknown command; \"help\" lists them.");
    }

    /// <summary>Waits for the first screen before the action.</summary>
    public void RunAfterLanding(Action action)
    {
        // The time is counted in game seconds, and the action doesn't run at all if the limit is
        // passed.
        for (var waited = 0f; !PreparedPlayers.IsReady(app); waited += LongFrame)
        {
            if (waited > 10 * Patience) throw new StartFailure("The first screen has not appeared, so nothing else can be opened.");
            Step();
        }

        action();
        Settle();
    }

    /// <summary>
    /// Numbers read alike under any system language: the point is the decimal sign, and a comma
    /// only separates groups, so "1,5" gives 15.
    /// </summary>
    private static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);

    /// <summary>What a player can do.</summary>
    private bool RunInput(string[] words)
    {
        switch (words)
        {
            // Returns at once and so skips the Settle below, which lets a script act on the very
            // next frames.
            case ["tap", var target]: hand.Click(Reach(target)); return true;
            case ["click", var target]: hand.Click(Reach(target)); break;
            // An absent target counts as success without any waiting; a present one goes through
            // click, with its waiting and its Settle.
            case ["try", var target]: return !targets.IsThere(target) || RunInput(["click", target]);
            // Both ends are waited for before the button goes down, so the destination must be
            // there before the drag begins.
            case ["drag", var from, var to]: hand.Drag(Reach(from), Reach(to), 0.15f); break;
            case ["hold", var target, var seconds]: Hold(Reach(target), Number(seconds)); break;
            case ["press", var target]: hand.Press(Reach(target)); break;
            // Takes the point as it is now; unlike the cases with Reach, it fails immediately when
            // the target is missing.
            case ["move", var target]: hand.MoveTo(targets.PointOf(target)); break;
            case ["release"]: hand.Release(); break;
            case ["wheel", var target, var notches]: Wheel(Reach(target), (int)Number(notches)); break;
            case ["type", var text]: hand.Type(text.Trim('"')); break;
            case ["key", .. var keys]: hand.Key([.. keys.Select(key => Enum.Parse<Key>(key, ignoreCase: true))]); break;
            case ["place"]: Place(1); break;
            case ["place", var count]: Place((int)Number(count)); break;
            case ["finish"]: Level.FinishLevel(); break;
            default: return false;
        }

        Settle();
        return true;
    }

    private bool RunControl(string[] words)
    {
        switch (words)
        {
            case ["help"]: Console.WriteLine(Help); break;
            case ["look"]: Console.WriteLine(targets.Describe()); break;
            case ["watch"]: Watch(); break;
            case ["wait", var seconds]: Wait(Number(seconds)); break;
            case ["until", var target]: Until(target, 5 * Patience); break;
            case ["until", var target, var seconds]: Until(target, Number(seconds)); break;
            case ["capture", var file]: Capture(file); break;
            case ["record", .. var file]: Record(file.FirstOrDefault()); break;
            case ["panels", var folder, .. var names]: new PanelPictures(app, Wait, Capture).Save(folder, names); break;
            // At least 1, so "draw 0" draws each frame; fractions are cut off, and 2.9 becomes 2.
            case ["draw", var interval]: Painter.Current.FrameInterval = Math.Max(1, (int)Number(interval)); break;
            case ["size", var width, var height]: Resize((int)Number(width), (int)Number(height)); break;
            case ["open", var state]: PreparedPlayers.Open(Enum.Parse<GameState>(state, ignoreCase: true)); Settle(); break;
            case ["options"]: Console.WriteLine(options.Value.Describe()); break;
            case ["option", var name, .. var value]: options.Value.Use(name, value.FirstOrDefault()?.Trim('"')); Settle(); break;
            case ["server", "stop"]: app.Get<LocalServer>().Stop(); break;
            case ["server", "start"]: app.Get<LocalServer>().Start(); break;
            case ["quit"]: app.Quit(); break;
            case ["kill"]: Process.GetCurrentProcess().Kill(); break;
            default: return false;
        }

        return true;
    }

    /// <summary>Waits until the target can be touched and has stopped moving, or for as long as a player would.</summary>
    private Vector2 Reach(string target)
    {
        // Two sightings one frame apart must lie less than 4 pixels from each other: from x 100 to
        // 103 counts as resting, from 100 to 104 as moving. A frame without the target clears the
        // last sighting, so the comparison starts again.
        var last = TryPointOf(target);
        for (var waited = 0f; waited < Patience; waited += LongFrame)
        {
            Step();
            var point = TryPointOf(target);
            if (point is { } now && last is { } before && Vector2.Distance(now, before) < 4) return now;
            last = point;
        }

        // Time is up. A target that still moves is taken where it is, and for a missing one this
        // call throws the error that TryPointOf held back.
        return targets.PointOf(target);
    }

    private Vector2? TryPointOf(string target)
    {
        try
        {
            return targets.PointOf(target);
        }
        catch (InvalidOperationException)
        {
            return null;
        }
    }

    private void Hold(Vector2 point, float seconds)
    {
        hand.Press(point);
        Wait(seconds);
        hand.Release();
    }

    private void Wheel(Vector2 point, int notches)
    {
        hand.MoveTo(point);
        hand.Wheel(notches);
    }

    private void Place(int count)
    {
        // Kept in a local because the property would build another LevelHand for each piece.
        var level = Level;
        level.WaitForScreen();
        for (var i = 0; i < count; i++) level.PlaceNext();
    }

    private void Until(string target, float seconds)
    {
        for (var waited = 0f; !targets.IsThere(target); waited += LongFrame)
        {
            // Checked before the frame, so even a limit of 0 lets one frame pass before the
            // exception.
            if (waited > seconds) throw new TimeoutException($"It is not there after {seconds} seconds.");
            Step();
        }
    }

    private void Settle() => Wait(Pause);

    private void Wait(float seconds)
    {
        // Ends early once the app is quitting, so a long wait doesn't hold up the exit.
        for (var waited = 0f; waited < seconds && !app.IsQuitting; waited += LongFrame) Step();
    }

    /// <summary>While a request or load is under way, the game's time passes no faster than the real one.</summary>
    private void Step()
    {
        if (app.Get<Web>().IsBusy || app.Get<BackgroundWork>().IsBusy) app.Get<MainThread>().WaitForPost(TimeSpan.FromSeconds(LongFrame));
        // Comes before the frame, so that this frame can already act on the input.
        window?.FeedInput();
        // A recording needs a player's frames: longer ones would change the rhythm.
        if (recording is null) app.Step(LongFrame);
        else app.Run(LongFrame);
    }

    private void Watch()
    {
        var shown = "";
        app.Each(FramePhase.End, () =>
        {
            var now = string.Join(' ', Belongings.List());
            // The variable lives on between frames and is updated only when a line is printed. It
            // starts empty, so the first goods found count as a change. While a request is under
            // way, unchanged lines are printed too.
            if (now != shown || app.Get<Web>().IsBusy) Console.WriteLine($"shown: {shown = now}.");
        });
    }

    /// <summary>Without a window there is no picture, but the screen is still searched for faults.</summary>
    private void Capture(string file)
    {
        if (window is null) return;

        var painter = Painter.Current;
        var interval = painter.FrameInterval;
        // After "draw 10" most frames are not drawn, and the picture could be an old one. Both
        // frames below are therefore drawn, and the script's interval is put back afterwards.
        painter.FrameInterval = 1;
        app.Frames(2);
        painter.ReadWindow().SavePng(file);
        painter.FrameInterval = interval;
    }

    private void Record(string? file)
    {
        // A running recording is saved before another begins. Without a file name the field
        // becomes null, which also returns Step to long frames.
        recording?.Save();
        recording = file is null ? null : new SoundRecording(app, file);
    }

    private void Resize(int width, int height)
    {
        // Without a window the game's screen is resized directly; otherwise the window is.
        if (window is null) app.Screen.Resize(width, height);
        else WindowHost.Resize(width, height);
        Settle();
    }
}
