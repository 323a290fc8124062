using Brenvale.Engine;

namespace Brenvale.Game.Activities.Draws;

/// <summary>Opens the result screen that fits a draw.</summary>
public static class DrawResults
{
    /// <summary>The messages of the draws whose prizes were shown since the game started.</summary>
    private static readonly AppLocal<HashSet<int>> shown = new(() => []);

    extension(IDrawActivity activity)
    {
        /// <summary>One level or piece gets the single screen; all other draws are dealt as cards.</summary>
        public void ShowResults(IReadOnlyList<Prize> prizes, Action? onClosed = null)
        {
            var setup = activity.Setup;
            setup.Unseen.Value = Json.Write(prizes.Select(prize => new UnseenPrize { item = prize.Item, before = prize.Before }).ToList());
            shown.Value.Add(setup.DrawMessage);
            var panel = prizes is [{ IsCollectible: true }] ? setup.SinglePanel : setup.TenPanel;
            UIManager.Instance.ShowUIWithInputData(panel, UIGroup.SECOND, new DrawResult(setup, prizes, onClosed));
        }

        /// <summary>Shows the prizes of a draw during which the game has ended; false when there are none.</summary>
        public bool ShowUnseenResults(Action onClosed)
        {
            if (shown.Value.Contains(activity.Setup.DrawMessage)) return false;
            if (activity.Setup.Unseen.ReadRecord<List<UnseenPrize>>() is not { Count: > 0 } prizes) return false;

            activity.ShowResults(prizes.ConvertAll(prize => new Prize(activity.Setup, prize.item) { Before = prize.before }), onClosed);
            return true;
        }
    }
}
