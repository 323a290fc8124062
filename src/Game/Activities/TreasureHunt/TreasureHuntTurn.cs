/*
 * Turns the touch of a cell into a request to the hunt manager and shows the outcome on the panel.
 * Touch first looks for a use that the board allows, which Use pays for and sends; a cell with no
 * such use goes to Enter, which acts on its state and type. Replies come later, so those that
 * change the panel first check that it still exists. The last reward of the hunt ends in ShowEnd,
 * which refreshes the whole activity.
 */
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>What the touch of a cell does: opens it, takes what it holds, or plays its challenge.</summary>
internal sealed class TreasureHuntTurn(TreasureHuntPanel panel)
{
    private static TreasureHuntManager Hunt => TreasureHuntManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    /// <summary>What a use takes one of.</summary>
    public static GoodsType GoodsFor(TreasureHuntUseType use) => use switch
    {
        TreasureHuntUseType.Hammer => GoodsType.Hammer,
        TreasureHuntUseType.Eye => GoodsType.Magic,
        _ => GoodsType.Energy,
    };

    public void Touch(TreasureHuntCaseData cell)
    {
        // A chosen prop goes first. Without one, an obstacle that can be cleared is cleared, and
        // anything else is tried as an opening.
        var use = panel.Prop != TreasureHuntUseType.None ? panel.Prop
            : TreasureHuntBoard.Allows(TreasureHuntUseType.Clear, cell) ? TreasureHuntUseType.Clear
            : TreasureHuntUseType.Open;
        // With a prop chosen, a cell that it does not fit ignores the touch, and the prop stays
        // chosen.
        if (TreasureHuntBoard.Allows(use, cell)) Use(use, cell.pos);
        else if (panel.Prop == TreasureHuntUseType.None) Enter(cell);
    }

    private void Use(TreasureHuntUseType use, int pos)
    {
        // Opening and clearing both cost energy. With none left, the offer for the missing goods
        // opens and no request is sent.
        if (PlayerDataManager.Instance.GetGoods(GoodsFor(use)) < 1)
        {
            TreasureHuntOffers.Open(GoodsFor(use));
            return;
        }

        Hunt.Use(use, pos, reply =>
        {
            if (panel == null) return;

            panel.EndPropMode();
            // The board is drawn again after a refusal too, but with None, so the grid is not told
            // of a use that did not happen.
            panel.GridsPanel.Show(Hunt.Board, reply.IsOk ? use : TreasureHuntUseType.None, pos);
            // The server can still report a shortage after the check above, and this leads to the
            // same offer. Every other code, success included, goes to the shared dialog.
            if (reply.Code is NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH or NetWorkErrorCode.USER_RESOURCE_NOTENOUGH)
                TreasureHuntOffers.Open(GoodsFor(use));
            else ActivityDialogs.Accept(reply);
        });
    }

    private void Enter(TreasureHuntCaseData cell)
    {
        switch (cell.state)
        {
            // The guarded case has to stand before the plain one, which would otherwise take the
            // challenge as a reward.
            case TreasureHuntGridStatus.OpenedNotFinish when cell.type == TreasureHuntGridType.ChallengeLevel:
                OpenChallenge(cell.pos);
                break;
            case TreasureHuntGridStatus.OpenedNotFinish:
                Hunt.Take(cell.pos, OnTaken);
                break;
            case TreasureHuntGridStatus.OpenedAndFinished:
                // A finished cell reacts only if it is the door and another floor follows.
                if (cell.type == TreasureHuntGridType.LevelRewardDoor && Hunt.HasNextFloor) EnterNextFloor();
                break;
            case TreasureHuntGridStatus.BeLocked or TreasureHuntGridStatus.BeLockedPerspective:
                HomeUi.Toast(TextId.HuntCellLocked);
                break;
            default:
                HomeUi.Toast(TextId.HuntOutOfReach);
                break;
        }
    }

    private static void OpenChallenge(int pos) => Hunt.OpenChallenge(pos, reply =>
    {
        if (ActivityDialogs.Accept(reply))
            Ui.ShowUIWithInputData(GameState.THCharacterChoicePanel, UIGroup.SECOND, reply.Data);
    });

    private void EnterNextFloor() => Hunt.EnterNextFloor(reply =>
    {
        if (panel == null || !ActivityDialogs.Accept(reply)) return;

        FlyGoods(reply.Data!.rewardList);
        panel.ChangeFloor();
    });

    private void OnTaken(NetReply<TreasureHuntConfigData> reply)
    {
        if (panel == null || !ActivityDialogs.Accept(reply)) return;

        // The floor is drawn before the rewards fly. If a model is among them, its panel opens and
        // ShowEnd waits until that is closed; otherwise the end is checked at once. Refreshing
        // earlier would come in the way of the model.
        panel.ShowFloor();
        var rewards = reply.Data!.rewardList;
        FlyGoods(rewards);
        if (rewards.Find(reward => reward.type == TreasureHuntCaseRewardData.Level) is { } model)
        {
            var progress = CollectionProgress.Of((PuzzleName)model.rewardId) with { OnClosed = ShowEnd };
            Ui.ShowUIWithInputData(GameState.TreasureHuntRewardKitPanel, UIGroup.FIRST, progress);
        }
        else
        {
            ShowEnd();
        }
    }

    private static void FlyGoods(List<TreasureHuntCaseRewardData> rewards)
    {
        EventFlights.Fly([.. rewards.Where(reward => reward.type == TreasureHuntCaseRewardData.Goods)
            .Select(reward => new CBagItem { itemId = reward.rewardId, itemNum = reward.num })]);
        // Counts rewards of every type, so a model without goods has the sound as well.
        if (rewards.Count > 0) HomeUi.PlaySound("coins");
    }

    /// <summary>After the last door the tab has nothing left but its finished overlay.</summary>
    private static void ShowEnd()
    {
        if (Hunt.IsFinished()) OverallActivityManager.Instance.RefreshOverallActivity();
    }
}
