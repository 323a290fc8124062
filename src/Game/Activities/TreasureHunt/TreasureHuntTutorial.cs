/*
 * Guides a first visitor through a practice board of 20 cells that lives in this object alone.
 * TryStart shows the board and the first step; each step's callback then calls Show with the next
 * index. Show runs the step's Before, which plays the move on the board, and then displays the
 * guide. When the steps run out, the panel draws the real floor again.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>The first visit: a practice floor that costs nothing, and that the server never hears of. The real one follows.</summary>
internal sealed class TreasureHuntTutorial(TreasureHuntPanel panel)
{
    private const int Whirlpool = 1, Rival = 2, Cave = 10, FarWhirlpool = 11, Cells = 20;
    private const float Low = -476;

    private readonly TreasureHuntBoard board = new([.. Enumerable.Range(0, Cells).Select(Practice)]);

    /// <summary>
    /// Built anew at each access, so the targets are looked up again for every step. The position
    /// in this list sets the order; Number is what the guide is told, and several entries may share
    /// one, as with 7 and 8. New entries must keep the moves in an order that the board can follow.
    /// </summary>
    private Step[] Steps =>
    [
        new(0, panel.GridsPanel.ParentObj, TextId.HuntGuideStart) { HidesHand = true },
        new(1, Cell(Whirlpool), TextId.HuntGuideOpen),
        new(2, Cell(Whirlpool), TextId.HuntGuideObstacle) { Before = () => Use(TreasureHuntUseType.Open, Whirlpool) },
        new(3, Cell(Whirlpool), TextId.HuntGuideAgain) { Before = () => Use(TreasureHuntUseType.Clear, Whirlpool) },
        new(4, Cell(Rival), TextId.HuntGuideNext) { Before = () => Use(TreasureHuntUseType.Clear, Whirlpool) },
        new(5, Cell(Rival), TextId.HuntGuideRival) { Before = () => Use(TreasureHuntUseType.Open, Rival) },
        new(6, panel.EyeParentObj, TextId.HuntGuideEye, Height: -200),
        new(7, Cell(Cave)),
        new(7, Cell(Cave), TextId.HuntGuideDoor) { Before = () => Use(TreasureHuntUseType.Eye, Cave), HidesHand = true },
        new(8, panel.HammerParentObj, Height: -350),
        new(8, Cell(Cave)),
        new(8, Cell(Cave), TextId.HuntGuideHammer) { Before = () => Use(TreasureHuntUseType.Hammer, Cave) },
        new(9, Cell(Cave), TextId.HuntGuideEnd) { Before = Finish },
    ];

    /// <summary>False when it is done already.</summary>
    public bool TryStart()
    {
        // Nothing has been closed or drawn yet at this point, so the caller can go on as usual
        // after a false.
        if (!GuideHelper.Instance.IsCanStartGuide(GuideIdType.TreasureHunt)) return false;

        // It would lie over the guide.
        HomeUi.Close(GameState.ActivityCountdownPanel);
        panel.GridsPanel.Show(board);
        Show(0);
        return true;
    }

    private static TreasureHuntCaseData Practice(int pos) => new()
    {
        pos = pos,
        state = pos == TreasureHuntBoard.Entrance ? TreasureHuntGridStatus.OpenedAndFinished
            : TreasureHuntBoard.Around(TreasureHuntBoard.Entrance).Contains(pos) ? TreasureHuntGridStatus.CanOpen
            : TreasureHuntGridStatus.CanNotOpen,
        type = pos switch
        {
            TreasureHuntBoard.Entrance => TreasureHuntGridType.StartPoint,
            Whirlpool or FarWhirlpool => TreasureHuntGridType.Obstacle,
            Rival => TreasureHuntGridType.ChallengeLevel,
            Cave => TreasureHuntGridType.LevelRewardDoor,
            _ => TreasureHuntGridType.Empty,
        },
        rewardId = pos == Cave ? TreasureHuntManager.Instance.Board.Door?.rewardId ?? 0 : 0,
        num = 2,
    };

    private SceneObject Cell(int pos) => panel.GridsPanel.CellAt(pos);

    private void Show(int index)
    {
        // The round may have ended during the guide.
        if (panel == null) return;

        // There are 13 entries, so index 13 finds none and ends the guide.
        if (Steps.ElementAtOrDefault(index) is not { } step)
        {
            panel.ShowFloor();
            return;
        }

        // The touch that ends one step takes effect here, at the start of the next. Touching the
        // whirlpool in step 1, for example, opens it as step 2 begins, before its message appears.
        step.Before?.Invoke();
        // A step without a text only points at its target: the message is empty and the head stays
        // hidden.
        var message = step.Text > 0 ? Texts.Get(step.Text) : "";
        GuideMgr.Instance.Show(UIGroup.SECOND, GuideStep.Spoken(GuideIdType.TreasureHunt, step.Number, message, () => Show(index + 1)) with
        {
            Target = step.Target,
            DialogPosition = new Vector3(0, step.Height, 0),
            HidesHand = step.HidesHand,
            ShowsHead = message != "",
        });
    }

    private void Use(TreasureHuntUseType use, int pos)
    {
        // The board works out the changes, but they count only once applied.
        var (changes, cell) = (board.Use(use, pos), board[pos]!);
        // An obstacle needs two clearings, as num is 2. The first raises costPowerNum to 1, which
        // is below 2, so the changes are dropped. The second reaches 2, keeps them and marks the
        // cell as finished. Other uses never touch the counter, because the test of the use comes
        // first.
        if (use == TreasureHuntUseType.Clear && ++cell.costPowerNum < cell.num) changes = [];
        else if (use == TreasureHuntUseType.Clear) changes.Add(new(pos, TreasureHuntGridStatus.OpenedAndFinished));
        board.Apply(changes);
        panel.GridsPanel.Show(board, use, pos);
    }

    private void Finish()
    {
        // The door is finished by hand here, together with the cells that Release gives for it,
        // since no server reply will do it.
        board.Apply([.. board.Release(Cave), new(Cave, TreasureHuntGridStatus.OpenedAndFinished)]);
        panel.GridsPanel.Show(board);
    }

    /// <summary>
    /// Text 0 means a silent step. Height is the y position of the dialog, raised for the two prop
    /// buttons.
    /// </summary>
    private sealed record Step(int Number, SceneObject Target, int Text = 0, float Height = Low)
    {
        public bool HidesHand { get; init; }

        /// <summary>What the touch of the step before has done.</summary>
        public Action? Before { get; init; }
    }
}
