/*
 * Gives the profile tests a running game with a prepared player, and the taps and waits they are
 * written in. The constructor returns once the loading screen has closed, so a test can tap at
 * once. Click and Type let the game settle after each tap, and WaitFor covers what takes longer.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Profile;

/// <summary>A prepared player, and the taps that the tests of the profile's screens share.</summary>
public abstract class ProfileTest : IDisposable
{
    protected ProfileTest(PlayerStage stage, Action<App>? prepare = null)
    {
        Game = new(stage, prepare);
        Game.App.RunUntil(() => !IsOpen(GameState.Loading));
    }

    protected static PlayerDataManager Me => PlayerDataManager.Instance;

    /// <summary>
    /// Gives an empty string while there is no dialog object, so a test can also check that none
    /// has come.
    /// </summary>
    protected static string Question =>
        UIManager.Instance.GetObjByGameState(GameState.CommonDialog)?.Get<CommonDialog>()!.BodyInfoText.Text ?? "";

    protected static string Toast => Panel<Text>(GameState.ToastPrefab).Text;

    protected TestGame Game { get; }

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static bool IsOpen(GameState state) => UIManager.Instance.IsOpenPanel(state);

    protected static T Panel<T>(GameState state)
        where T : Component => UIManager.Instance.GetObjByGameState(state)!.GetBelow<T>()!;

    protected void OpenOwnCard()
    {
        Game.Hand.Click("PlayerAccountItem");
        WaitFor(GameState.OtherPlayerWorldPanel);
    }

    protected void WaitFor(GameState state)
    {
        Game.App.RunUntil(() => IsOpen(state));
        Game.App.Run(1);
    }

    protected void Type(string field, string text)
    {
        Click(field);
        foreach (var letter in text) Game.Hand.Type($"{letter}");
    }

    /// <summary>
    /// Runs on after each tap until the game is idle and a little longer, so that the next name can
    /// be found. A tap that quits the game should go through Game.Hand instead.
    /// </summary>
    protected void Click(params string[] names)
    {
        foreach (var name in names)
        {
            Game.Hand.Click(name);
            Game.App.RunUntilIdle();
            Game.App.Run(0.6f);
        }
    }
}
