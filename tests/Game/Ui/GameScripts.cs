/*
 * Splits a script into commands, runs them one after another on the game's app without a window,
 * and then runs the app until it is idle, so that a test can check the outcome right after Play.
 */
using Brenvale.Desktop.Scripting;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

/// <summary>Plays scripts as <c>./play</c> does.</summary>
internal static class GameScripts
{
    /// <summary>Closes what greets a player at home.</summary>
    public const string Greetings = "wait 2; try ReturnGiftPanel/CloseBtn; wait 1; try Shade; wait 1; try Shade; wait 1";

    extension(TestGame game)
    {
        public void Play(string script)
        {
            var player = new ScriptCommands(game.App, window: null);
            foreach (var command in ScriptLine.Split(script)) player.Run(command);
            game.App.RunUntilIdle();
        }
    }
}
