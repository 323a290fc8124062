/*
 * Signs a game that already has progress in to another account and checks that no achievement,
 * task or mail state comes along. A second game first fills that account on the local server. The
 * first game then marks its own state, loads the cloud copy through the account dialog and is
 * inspected through the static managers.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.Network;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Progress;

public sealed class AccountChangeTests : IDisposable
{
    private const string Account = "ada";

    private readonly TestGame game = new(PlayerStage.FirstCity);

    private static AchievementDataManager Achievements => AchievementDataManager.Instance;

    private static DailyTaskManager Tasks => DailyTaskManager.Instance;

    private static MessageCenterManager Mailbox => MessageCenterManager.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void AFreshAccountInheritsNoAchievementPopUpTaskOrMail()
    {
        MakeFreshAccount();
        // These calls leave traces for the change to wipe: a finished city, task progress of 3 and
        // deleted mails. The wait confirms the mail and task traces, as the later checks would
        // mean little on untouched data.
        new AchievementDebugOptions().CompleteNextCity();
        Tasks.SendTaskData(DailyTaskNewType.Prompt, 3);
        Mailbox.SetRemoteMessageState(Mailbox.GetShowMessage().ConvertAll(mail => mail.Id), RemoteMessageState.HAD_DELETE);
        game.App.RunUntil(() => !Mailbox.IsShowMessageCenterFlag() && Tasks.GetFinishedTaskNumber() > 0);

        ChangeAccount();

        Assert.Empty(Achievements.PopUps.Waiting);
        Assert.All(Achievements.Cities, city => Assert.Equal((0, false), (city.FinishedCount, city.IsReward)));
        // Comparing the distinct values with a single 0 also fails when there are no tasks at all.
        Assert.Equal([0], Tasks.GetPlayerTaskList().Concat(Tasks.GetPlayerWeeklyTaskList()).Select(task => task.TaskProgress).Distinct());
        Assert.Equal([MessageItemState.NONE], Mailbox.GetShowMessage().Select(mail => mail.GetState()).Distinct());
    }

    private void MakeFreshAccount()
    {
        var server = game.App.Get<LocalServer>();
        server.Stop();
        server.Prepare(Account);
        server.Start();
        using (var other = new NetworkGame(game.App.Get<ServerHosts>().OverseasApi).LogIn())
        {
            other.Store.SetString("playerNameKey", "Ada");
            other.Store.SetString("levelComplete", "1");
            other.SignIn(Account);
            other.Synchronise();
            other.Answer();
            other.App.RunUntil(() => other.Store.FirstUpdate && other.App.Get<Settings>().GetText("TK_gameCenterIdString") == Account);
        }

        // The other game ran in between, so this one becomes current again before the test goes
        // back to the static managers.
        game.App.MakeCurrent();
    }

    private void ChangeAccount()
    {
        var accounts = KeepAccountSDKDataManagerNew.Instance!;
        game.App.Get<DesktopKits>().SignIn(Account);
        // Each wait guards the next step: the id must have arrived before the sync, and the cloud
        // data before it is loaded.
        game.App.RunUntil(() => UserDataManager.Instance.GetGameCenterId() == Account);
        accounts.DataSyncToServer();
        game.App.RunUntil(() => accounts.GetCloudData() is not null);
        accounts.LoadCloudOnly();
        game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.CommonDialog));
        game.App.Run(1);
        game.App.RunUntilIdle();
        game.Hand.Click("CommonDialog/YesBtnObj");
    }
}
