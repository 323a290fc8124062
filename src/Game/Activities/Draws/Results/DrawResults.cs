namespace Brenvale.Game.Activities.Draws;

/// <summary>Opens the result screen that fits a draw.</summary>
public static class DrawResults
{
    extension(IDrawActivity activity)
    {
        /// <summary>One level or piece gets the single screen; all other draws are dealt as cards.</summary>
        public void ShowResults(IReadOnlyList<Prize> prizes, Action? onClosed = null)
        {
            var setup = activity.Setup;
            var panel = prizes is [{ IsCollectible: true }] ? setup.SinglePanel : setup.TenPanel;
            UIManager.Instance.ShowUIWithInputData(panel, UIGroup.SECOND, new DrawResult(setup, prizes, onClosed));
        }
    }
}
