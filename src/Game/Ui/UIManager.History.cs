using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Leaving a screen for another one, and coming back.</summary>
public sealed partial class UIManager
{
    private readonly ScreenTrail trail = new();

    // Calls inside another one's action are part of the same step, and none is noted on the way back.
    private bool isLeaving;

    /// <summary>The screen that the player is on, below its dialogs.</summary>
    public GameState CurrentScreen => OpenStates.FindLast(state => Has(PanelTable.Of(state), PanelTraits.Screen));

    /// <summary>Leaves the current screen for another one, which leads back to it.</summary>
    public SceneObject? GoTo(GameState screen, object? data = null, UIGroup group = UIGroup.FIRST)
    {
        SceneObject? shown = null;
        GoTo(() =>
        {
            var current = CurrentScreen;
            shown = ShowUIWithInputData(screen, group, data);
            if (current != screen && !Has(PanelTable.Of(current), PanelTraits.StaysBelow)) HideUI(current);
        });
        return shown;
    }

    /// <summary>Leaves the current screen for one that opens in its own way. The action closes what shall not stay open below.</summary>
    public void GoTo(Action open)
    {
        var current = CurrentScreen;
        if (isLeaving || current == GameState.NONE)
        {
            open();
            return;
        }

        var left = new LeftScreen(current, ReopenerOf(current));
        trail.Add(left);
        isLeaving = true;
        try
        {
            open();
        }
        finally
        {
            isLeaving = false;
            var next = CurrentScreen;
            if (next == GameState.NONE || next == current) trail.TakeBefore(GameState.NONE);
            else left.Next = next;
        }
    }

    /// <summary>Closes a screen and shows the one that was left for it.</summary>
    /// <param name="otherwise">What to do when there is none; usually what lies below is in sight then, or else my world opens.</param>
    public void Back(GameState screen, Action? otherwise = null)
    {
        var before = trail.TakeBefore(screen);
        HideUI(screen);
        if (ShowFirst(before, state => PanelTable.Of(screen)?.Skips.Contains(state) == true)) return;
        if (otherwise is null) GoHomeWhenEmpty();
        else otherwise();
    }

    /// <summary>Notes the current screen before all panels close for a level.</summary>
    public void LeaveForLevel()
    {
        var current = CurrentScreen;
        if (current == GameState.NONE) return;

        // An earlier level that has led to no screen.
        trail.TakeBefore(GameState.NONE);
        trail.Add(new(current, ReopenerOf(current)));
    }

    /// <summary>Shows the screen from which the player has gone into a level.</summary>
    /// <param name="destination">Opens another one instead, which leads back to that.</param>
    public void ComeBackFromLevel(Action? destination = null)
    {
        var before = trail.TakeBefore(GameState.NONE);
        if (destination is null)
        {
            if (!ShowFirst(before, state => Has(PanelTable.Of(state), PanelTraits.NotAfterLevels))) ShowUI(GameState.MyWorld);
            return;
        }

        destination();
        if (before is null || CurrentScreen == GameState.NONE) return;
        before.Next = CurrentScreen;
        trail.Add(before);
    }

    /// <summary>Shows a screen in the place of another one, to which the player does not come back.</summary>
    public SceneObject? Replace(GameState screen, GameState next)
    {
        trail.Replace(screen, next);
        var shown = ShowUI(next);
        HideUI(screen);
        return shown;
    }

    internal Func<bool> ReopenerOf(GameState screen)
    {
        if (GetObjByGameState(screen)?.Get<IReopens>() is { } own) return own.Reopener;

        var layer = GetObjByGameState(screen)?.Parent;
        var group = (UIGroup)Math.Max(UiCanvasList.FindIndex(canvas => canvas.Owner == layer), 0);
        return () => ShowUI(screen, group) != null;
    }

    /// <summary>Shows the first screen on the way back that still makes sense, and closes those that it passes over.</summary>
    private bool ShowFirst(LeftScreen? before, Predicate<GameState> isSkipped)
    {
        for (; before is not null; before = trail.TakeBefore(before.State))
        {
            var isOpen = OpenStates.Contains(before.State);
            if (isSkipped(before.State))
            {
                if (isOpen) Remove(before.State);
            }
            else if (isOpen || Reopen(before))
            {
                return true;
            }
        }

        return false;
    }

    private bool Reopen(LeftScreen screen)
    {
        var below = PanelTable.Of(screen.State)?.Below ?? GameState.NONE;
        if (below != GameState.NONE && CurrentScreen == GameState.NONE) ShowUI(below);
        isLeaving = true;
        try
        {
            return screen.Reopen();
        }
        finally
        {
            isLeaving = false;
        }
    }
}
