/*
 * Runs one notice from opening to closing. Init takes an item from the pool that fits the notice's
 * type, places it and starts it; the item calls FinishBroad when done, which closes the panel and
 * lets BroadCastManager show the next notice in its queue. Reset returns the item to the pool. The
 * item, the notice and the banner's hidden position are kept between these calls.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.ComboChallenge;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Ui;

/// <summary>Shows one notice, with a reused object that suits its kind.</summary>
public sealed class BroadCastPanel : DataPanelBase
{
    private const float Gap = 10;
    private static readonly Vector2 TopCentre = new(0.5f, 1);
    private static readonly Vector2 Middle = new(0.5f, 0.5f);

    public SceneObject BroadItemParent = null!;

    private BroadCastBaseData? broadcastData;
    private PoolObject? obj;
    private Vector2 hidden;

    private static PoolManager? Pools => GameManager.Instance?.PoolManager;

    /// <summary>
    /// Compares owners, since the state may by now belong to a newer panel object; a late call from
    /// this one must not close that.
    /// </summary>
    private bool IsOpen => UIManager.Instance.GetObjByGameState(GameState.BroadCastPanel) == Owner;

    public override void Init(object? data)
    {
        broadcastData = data as BroadCastBaseData;
        obj = broadcastData is null ? null : TakeItem(broadcastData.Type);
        // Item and data must both match. A notice of type SecondWorld, for instance, needs
        // BroadCastCombosData too, and a missing item falls through to the warning.
        switch (obj.OrNone(), broadcastData)
        {
            case (BroadCastAccumulativePayController bar, BroadCastAccumulativePayData notice):
                bar.SetData(notice, this);
                DoAccumulativeAnimation(bar);
                break;
            case (CombosPopTextMovePanel words, BroadCastCombosData notice):
                Place(words, Middle, notice.Position);
                words.SetData(notice, this);
                break;
            case (TextMovePanel words, BroadCastCombosData notice):
                Place(words, Middle, notice.Position);
                words.SetData(notice, this);
                break;
            default:
                Log.Warning($"There is nothing to show a notice of the kind {broadcastData?.Type} with.");
                HideBroadCast();
                break;
        }
    }

    /// <summary>Gives the object back for the next notice.</summary>
    public override void Reset()
    {
        if (obj == null) return;
        // Stops the slide before the item goes back, or it would go on moving an object that
        // another notice may use. Clearing the field makes a second Reset do nothing.
        Animate.Kill(obj.Rect!);
        obj.Reset();
        Pools.OrNone()?.ReturnObjectToPool(obj);
        obj = null;
    }

    /// <summary>Called by what shows the notice when it is done. Calls from a replaced notice are ignored.</summary>
    public void FinishBroad()
    {
        if (!IsOpen) return;
        switch (broadcastData?.Type)
        {
            case BroadCastType.Accumulative_Pay:
                // Only the banner slides out, back to where it started; the panel closes when it
                // has arrived.
                Animate.Place(obj!.Rect!, hidden, broadcastData.DurationTime).OnDone(HideBroadCast);
                break;
            case BroadCastType.Combos:
                // Hiding may open the next waiting notice at once, so the calls below can run with
                // that one already on the screen.
                HideBroadCast();
                ComBosPuzzleManager.Instance.CheckGuideTrigger();
                break;
            case BroadCastType.SecondWorld:
                HideBroadCast();
                SecondWorldPuzzleManager.Instance.BurnWhenDue();
                Pools.OrNone()?.ReleasePoolByTag(PoolTag.CLEAR);
                break;
        }
    }

    private static PoolObject? TakeItem(BroadCastType type)
    {
        var pool = type switch
        {
            BroadCastType.Accumulative_Pay => PoolName.BroadCast_Accumulative_Pay,
            BroadCastType.Combos => PoolName.BroadCast_CombosPop,
            BroadCastType.SecondWorld => PoolName.SecondWorld_CombosPop,
            _ => PoolName.NONE,
        };
        // Gives null for a type without a pool or while there is no pool manager; Init then closes
        // the panel.
        return pool == PoolName.NONE ? null : Pools.OrNone()?.GetObjectFromPool(pool, Vector3.Zero, Quaternion.Identity);
    }

    private void Place(PoolObject item, Vector2 anchor, Vector3 position)
    {
        // The parent comes first, because position and scale are set relative to it. The scale is
        // set anew since a reused item may carry another.
        item.Owner.SetParent(BroadItemParent);
        item.Rect!.SetPivotAndAnchors(anchor);
        item.Owner.LocalPosition = position;
        item.Owner.LocalScale = Vector3.One;
    }

    /// <summary>Lets the banner come down from above the screen.</summary>
    private void DoAccumulativeAnimation(BroadCastAccumulativePayController bar)
    {
        Place(bar, TopCentre, Vector3.Zero);
        // With the pivot at the top, a banner 120 high starts at 130, so its lower edge is 10
        // above the screen's. By default it waits 0.2 s and slides for 0.3 s.
        hidden = new Vector2(0, bar.Rect!.Height + Gap);
        bar.Rect.AnchoredPosition = hidden;
        Animate.Place(bar.Rect, Vector2.Zero, broadcastData!.DurationTime).Delay(broadcastData.DelayTime).OnDone(bar.BeginFillAnimation);
    }

    private void HideBroadCast()
    {
        if (!IsOpen) return;
        // Closes before asking for the next notice, which opens under the same state and would
        // otherwise be hidden again.
        UIManager.Instance.HideUI(GameState.BroadCastPanel);
        BroadCastManager.Instance.AutoBroadCast();
    }
}
