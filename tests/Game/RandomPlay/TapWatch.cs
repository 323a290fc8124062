using Brenvale.Engine;

namespace Brenvale.Game.Tests.RandomPlay;

/// <summary>Notes for each control that is tapped once and without haste whether the player then sees anything change.</summary>
internal sealed class TapWatch(TestGame game)
{
    // What is restless shows only in the course of a game, so its taps are judged at the end.
    private readonly List<(string Control, HashSet<string>? Changes)> taps = [];

    public void Run(Move move, Action settle)
    {
        var (app, before) = (game.App, new ScreenView(game.App));
        var control = move.Tapped is { } tapped && IsButton(tapped) ? ScreenView.NameOf(tapped) : null;
        app.Get<RestlessThings>();
        move.Run();
        settle();
        if (control is null) return;

        var after = ReferenceEquals(game.App, app) ? new ScreenView(app) : null;
        var isSamePlace = after?.HasSamePanelsAs(before) == true;
        taps.Add((control, isSamePlace ? [.. after!.ChangesSince(before), .. after.LossesSince(before)] : null));
    }

    /// <summary>Passes on the counts of the game that ends.</summary>
    public void Record()
    {
        foreach (var (control, changes) in taps) TappedControls.Add(control, changes?.IsSubsetOf(RestlessThings.Names) != true);
        taps.Clear();
    }

    /// <summary>
    /// False for a tab that is chosen already, for what is only dragged, and for what gives neither way nor a sound: it just keeps
    /// touches from the things behind it.
    /// </summary>
    private static bool IsButton(SceneObject item) => PointerEvents.FindHandler<IPointerClick>(item) == item
        && PointerEvents.FindHandler<IDrag>(item) != item
        && item.Get<Control>() is not (Toggle { IsOn: true, Group: not null } or { Sound: "", PressedScale: 1 });
}
