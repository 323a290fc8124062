/*
 * Plays a turn on the board, from the request through the dice and the walk to the event of the
 * cell reached. Control passes by callbacks from Roll or RollRed to OnRolled, Move, Land and Meet,
 * so each step waits for the screen or animation before it. The events OneMore and Back lead into
 * another Roll, which chains turns together. The panel can be gone when a callback arrives, so
 * Roll, OnRolled, Move and EndFloor return when it is null.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.AdventureBoard;

/// <summary>One roll after the other: the dice, the way, and what the cell at its end brings. All of it is booked already.</summary>
internal sealed class AdventureTurn(AdventurePanel panel)
{
    private const float PauseBeforeNextRoll = 0.7f;

    private static AdventureManager Board => AdventureManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    public void Roll() => Roll(showsDice: true);

    public void RollRed(int number)
    {
        // A red roll does not pass through the private Roll, so it has to block the panel itself.
        panel.Block(true);
        Board.RollRed(number, reply => OnRolled(reply, showsDice: true));
    }

    /// <summary>Goes on with an event that the player left.</summary>
    public void Resume(DiceFloorEventType open)
    {
        if (panel == null) return;

        // Wheel and drawn move get their screens back; any other value starts a new roll.
        if (open == DiceFloorEventType.TurnTable) OpenWheel();
        else if (open == DiceFloorEventType.Back) ShowDrawnMove();
        else Roll();
    }

    private void Roll(bool showsDice)
    {
        if (panel == null) return;

        // The block covers the request, the dice and the walk; Land lifts it.
        panel.Block(true);
        Board.Roll(reply => OnRolled(reply, showsDice));
    }

    private void OnRolled(NetReply<AdventureRollData> reply, bool showsDice)
    {
        if (panel == null) return;

        // On a roll this code is answered as a lack of dice: the player is told so and the panel
        // loads again.
        if (reply.Code == NetWorkErrorCode.DAILY_GACHA_ACTIVITY_NOT_OPEN)
        {
            ActivityDialogs.Tell(GoodItemsManager.Instance.TooFew(GoodsType.Adventure_Dice));
            panel.Load();
        }
        else if (ActivityDialogs.Accept(reply, panel.Load))
        {
            var roll = reply.Data!;
            // The dice screen gets Move as a callback, so the walk waits for it. After a drawn
            // move no dice are shown and the walk starts at once.
            if (showsDice) Ui.ShowUIWithInputData(GameState.AdventureDiceAniPanel, UIGroup.SECOND, new ShownRoll(roll, () => Move(roll)));
            else Move(roll);
        }
    }

    private void Move(AdventureRollData roll)
    {
        if (panel == null) return;

        // toId is an index into the panel's cells. If it lies outside the list, there is nothing
        // to walk to and the panel loads instead.
        if (panel.Cells.ElementAtOrDefault(roll.toId) is { } cell)
            panel.AdventureDicePanelSc.PlayMove(roll.fromId, roll.toId, () => Land(cell, roll));
        else panel.Load();
    }

    private void Land(DiceItem cell, AdventureRollData roll)
    {
        App.Current.World.FindComponent<AdventureActivityTopInfo>()?.UpdateFTokenNumText();
        panel.Block(false);
        // The answer is kept because it decides both the report and whether the cell's event is
        // played.
        var hasEvent = panel.AdventureDicePanelSc.TakeEvent(roll.toId);
        // Types below Award in the enum are reported at every landing, the others only when an
        // event was taken.
        if (hasEvent || cell.ItemEventType < DiceFloorEventType.Award)
            ThinkingMgr.Instance.Dispatch(
                ThinkingEventKey.event_adventure_end, (int)cell.ItemEventType, AdventureManager.ReportedFloor(panel.Floor),
                cell.ItemEventType == DiceFloorEventType.Back ? roll.backToId : 0, cell.Id);
        if (hasEvent) Meet(cell, roll);
    }

    private void Meet(DiceItem cell, AdventureRollData roll)
    {
        // A type without a case here, or an Award cell whose award is null, ends the turn without
        // a screen.
        switch (cell.ItemEventType)
        {
            case DiceFloorEventType.Double:
                panel.AdventureDicePanelSc.PopScores(roll.fromId, roll.toId);
                break;
            case DiceFloorEventType.OneMore:
                // Land has just lifted the block, so it is set again to keep the player from
                // acting during the pause.
                panel.Block(true);
                Animate.Call(PauseBeforeNextRoll, Roll, panel);
                break;
            case DiceFloorEventType.Back:
                ShowDrawnMove();
                break;
            case DiceFloorEventType.Award when cell.Award is { } award:
                Ui.ShowUIWithInputData(
                    GameState.AdventureRewardInfoPanel, UIGroup.SECOND, new WonGoods([award], () => EventFlights.Fly([award])));
                break;
            case DiceFloorEventType.TurnTable:
                OpenWheel();
                break;
            case DiceFloorEventType.Model:
                ShowModel((PuzzleName)cell.Level, roll.nextFloorId);
                break;
        }
    }

    /// <summary>
    /// The distance comes from the board's latest data, not from a roll, because Resume also calls
    /// this and has no roll at hand. Without data it is 0. Confirming asks the server for the next
    /// roll, shown without dice.
    /// </summary>
    private void ShowDrawnMove() => Ui.ShowUIWithInputData(
        GameState.AdventureDiceLotteryPanel, UIGroup.SECOND, new DrawnMove(Board.Latest?.backToId ?? 0, () => Roll(showsDice: false)));

    private static void OpenWheel() =>
        Ui.ShowUIWithInputData(GameState.SecondWorldTurnTablePanel, UIGroup.SECOND, new AdventureTurntable());

    /// <summary>
    /// Two screens follow each other: the model first, then the progress of its collection. The
    /// floor ends only when the second one is closed.
    /// </summary>
    private void ShowModel(PuzzleName level, int nextFloor) => Ui.ShowUIWithInputData(
        GameState.AdventureLevelRewardPanel, UIGroup.SECOND, new WonModel(level, () => Ui.ShowUIWithInputData(
            GameState.AdventureRewardKitPanel, UIGroup.SECOND,
            CollectionProgress.Of(level) with { OnClosed = () => EndFloor(nextFloor) })));

    private void EndFloor(int nextFloor)
    {
        if (panel == null) return;

        // A next floor of 0 or less means that there is none to change to, so the state of the
        // activities is refreshed instead.
        if (nextFloor > 0) panel.ChangeFloor(nextFloor);
        else OverallActivityManager.Instance.RefreshOverallActivity();
    }
}
