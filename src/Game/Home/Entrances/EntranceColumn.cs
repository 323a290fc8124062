/*
 * Asks each entrance below it to update itself, at the start and on each signal, and passes taps
 * and newly seen entrances on to NewEntrances.
 */
using Brenvale.Engine;
using Brenvale.Game.Store;

namespace Brenvale.Game.Home;

/// <summary>Refreshes all entrances below its object. Their layout group closes the gaps that hidden ones leave.</summary>
public abstract class EntranceColumn : Component
{
    private const float LookDelay = 0.8f;

    /// <summary>
    /// Hidden entrances are included, or none could ever come back; the search runs anew at each
    /// use.
    /// </summary>
    private IEnumerable<ActivityEnterBase> Entrances => Owner.GetAllBelow<ActivityEnterBase>(withInactive: true);

    public void ResetChildPosition()
    {
        foreach (var entrance in Entrances) entrance.IsShow();
    }

    protected override void OnStart()
    {
        this.Listen(HomeEntrances.Instance.Changed, ResetChildPosition);
        this.Listen(PayMgr.Instance.AdsRemoved, _ => ResetChildPosition());
        ResetChildPosition();
        foreach (var entrance in Entrances)
        {
            if (entrance.Get<Button>() is { } button) button.Clicked.Add(() => NewEntrances.Visit(entrance.Owner));
        }

        // Looks at the entrances active after 0.8 seconds, not those of the start.
        CallLater(MarkNewEntrances, LookDelay);
    }

    private void MarkNewEntrances() =>
        NewEntrances.Mark([.. Entrances.Select(entrance => entrance.Owner).Where(entrance => entrance.IsActive)]);
}
