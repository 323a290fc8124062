/*
 * Starts a game of its own for each test, as xUnit creates the class anew for each, and gives
 * derived tests the means to set up and question it. Requests are answered by callback, so the
 * helpers run the game until the callback has come and then return like plain calls.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Characters;

/// <summary>A player without characters, on the real server.</summary>
public abstract class CharacterTest : IDisposable
{
    // The player's world is still loading when the landing is over.
    protected CharacterTest() => Game.App.RunUntil(() => Game.App.Get<Scenes>().Active.StartsWith("Level", StringComparison.Ordinal));

    /// <summary>
    /// The initializer runs before the constructor's body, which already needs the game to wait for
    /// the level.
    /// </summary>
    protected TestGame Game { get; } = new(PlayerStage.FirstCity);

    protected static CharacterDataManager Characters => CharacterDataManager.Instance;

    protected static PlayerDataManager Player => PlayerDataManager.Instance;

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static CharacterData Record(CharacterEnum character) => Characters.GetCharacterDataById(character)!;

    protected static bool IsIn(StateName state) => GameApp.State.CurrentState?.GetName() == (int)state;

    protected NetReply<T> Ask<T>(int messageId, object? request, string? uuid = null)
    {
        NetReply<T>? answer = null;
        NetWorkManager.Instance.Send<T>(messageId, request, reply => answer = reply, SendOptions.Silent with { Uuid = uuid });
        // Refusals end the wait too, so callers must check the code themselves. Without any reply
        // the wait times out.
        Game.App.RunUntil(() => answer is not null);
        return answer!;
    }

    protected void Give(GoodsType goods, int count)
    {
        var isBooked = false;
        Player.AddGoods(goods, count, callBack: isAdded => isBooked = isAdded);
        // Only a successful booking ends the wait; a failed one runs into the timeout.
        Game.App.RunUntil(() => isBooked);
    }

    /// <summary>Unlocks first forms on the server without their reveal.</summary>
    protected void Own(params CharacterEnum[] characters)
    {
        foreach (var character in characters.Select(Record))
        {
            Give(character.GetPieceGoodsType(), character.FirstLevelSliceCount);
            var request = new CharactorUnLockDataRequestData { charId = character.Id, unLockType = 0 };
            var unlock = Ask<CharactorUnLockDataResponseData>(NetMessageId.CHARACTOR_UNLOCK, request).Data!;
            // The request bypasses the game's managers, so the record must be updated by hand.
            character.UpdateInfo(unlock.charactor!);
        }
    }

    protected void WaitFor(GameState panel)
    {
        try
        {
            Game.App.RunUntil(() => UIManager.Instance.GetCurrentState() == panel, seconds: 30);
        }
        catch (TimeoutException)
        {
            // Names both panels, which the bare timeout would not.
            Assert.Fail($"{UIManager.Instance.GetCurrentState()} is on top instead of {panel}.");
        }
    }

    protected SceneObject? Shown(string name) => Game.App.World.Find(name) is { IsActive: true } item ? item : null;
}
