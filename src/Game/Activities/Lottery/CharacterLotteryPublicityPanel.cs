/*
 * Fills a poster once, at its start, from the lottery manager, and leads from there either to the
 * lottery's tab or back.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Lottery;

/// <summary>Announces the lottery with its dates and characters.</summary>
public sealed class CharacterLotteryPublicityPanel : Component
{
    private const int MostCharacters = 2;

    public Text ActivityTimeText = null!;
    public CharacterLotteryRoleItem Role = null!;

    protected override void OnStart()
    {
        // The manager takes the characters from the server's reply, else from the activity's open
        // state, else from the config table, so the poster does not have to wait for a reply.
        var manager = CharacterLotteryManager.Instance;
        ActivityTimeText.Text = manager.GetPosterTime();
        Role.ShowCopies(manager.Characters.Take(MostCharacters), (item, character) => item.Show(character));
    }

    private void OnGoBtnClickCallback() => UIManager.Instance.GoTo(() =>
    {
        HomeUi.Close(GameState.MainUI, GameState.KitUI, GameState.KitCategoryPanel, GameState.CharacterLotteryPublicPanel,
            GameState.MyWorld);
        OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.CharacterLottery);
    });

    private void OnCloseBtnClickCallback() => UIManager.Instance.HideUI(GameState.CharacterLotteryPublicPanel);
}
