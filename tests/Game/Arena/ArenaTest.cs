using System.Net;
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Tests.Player;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Arena;

/// <summary>A player who can enter the arena of the real server, and is played by touches.</summary>
public abstract class ArenaTest : IDisposable
{
    /// <summary>A refusal whose reason the game doesn't know.</summary>
    protected const int UnknownCode = 9999;

    protected static ArenaManager Arena => ArenaManager.Instance;

    protected static PlayerDataManager Player => PlayerDataManager.Instance;

    protected static UIManager Panels => UIManager.Instance;

    protected TestGame Game { get; } = new(PlayerStage.Rich);

    protected Hand Hand => Game.Hand;

    protected static string DialogText => Panels.GetObjByGameState(GameState.CommonDialog)!.Get<CommonDialog>()!.BodyInfoText.Text;

    protected static string ToastText => Panels.GetObjByGameState(GameState.ToastPrefab)!.GetBelow<Text>()!.Text;

    /// <summary>The arena's own screen.</summary>
    protected static ArenaPanel Screen => Panels.GetObjByGameState(GameState.ArenaPanel)!.Get<ArenaPanel>()!;

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Until the result is disposed, the next reply to a message is this one.</summary>
    protected IDisposable Answer(int message, string body) =>
        new LossyProxy(Game.App, NetMessagePaths.Of(message), status: HttpStatusCode.OK, body: body);

    protected IDisposable Refuse(int message, int code = UnknownCode) => Answer(message, $$"""{"code":{{code}}}""");

    protected void Click(params string[] buttons)
    {
        foreach (var button in buttons)
        {
            Hand.Click(button);
            Game.Settle(0.6f);
        }
    }

    /// <summary>Opens the arena's own screen.</summary>
    protected void Enter()
    {
        Player.SetPlayerName("Ada");
        Game.Open(GameState.ArenaPanel);
        CloseGreetings();
    }

    /// <summary>After ten battles, players may choose to skip the next ones.</summary>
    protected static void OfferToSkip()
    {
        for (var battle = 0; battle < 10; battle++) Arena.AddBattleNumber();
    }

    protected void FindOpponent()
    {
        Hand.Click("playBtn");
        Game.App.RunUntil(() => Panels.IsOpenPanel(GameState.ArenaBattlePanel) && !Panels.IsOpenPanel(GameState.ArenaBattlePreparePanel));
    }

    protected void CloseGreetings()
    {
        Game.App.Run(1);
        foreach (var button in new[] { "ClickBg", "YesBtnObj" })
        {
            if (Hand.Sight.CanTouch(button)) Hand.Click(button);
        }

        Game.App.RunUntilIdle();
    }
}
