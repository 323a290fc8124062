/*
 * Play moves the coin animation from the reward to the counter, then counts the shown number up to
 * what the player owns. ShowPurse has to run before the payment is booked, because the number it
 * shows is where the count starts.
 */
using System.Collections;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Lets the paid coins burst out of the reward and fly to the coin counter.</summary>
public sealed class CoinFlight : Component
{
    private const float BurstSeconds = 0.6f;
    private const float FlightSeconds = 0.6f;
    private const float CountSeconds = 0.45f;

    public SceneObject GoldAni = null!;
    public SceneObject GoldParent = null!;
    public Text GoldNum = null!;

    /// <summary>Where the coins come from.</summary>
    public SceneObject? Source;

    /// <summary>
    /// The number now on the counter, which lags behind the owned coins until the count has run.
    /// </summary>
    private int shownCoins;

    private static int OwnedCoins => PlayerDataManager.Instance.GetGoods(GoodsType.Coin);

    public void ShowPurse()
    {
        GoldAni.SetActive(false);
        ShowCoins(OwnedCoins);
    }

    public void Play(Action? onArrived = null) => StartRoutine(Fly(onArrived));

    private IEnumerator Fly(Action? onArrived)
    {
        if (Source != null) GoldAni.Position = Source.Position;
        GoldAni.SetActive(true);
        // The coins stay at the source for the 0.6 seconds of the burst and then fly for 0.6, so
        // the sound comes after about 1.2 seconds.
        yield return Animate.Position(GoldAni, GoldParent.Position, FlightSeconds).Ease(Ease.InQuad).Delay(BurstSeconds);

        GoldAni.SetActive(false);
        LevelSounds.Play("coins");
        GoldParent.Get<Tween>().OrNone()?.Restart();
        // The owned coins are read only now, after the flight, so a payment booked in the meantime
        // is included. ShowCoins updates the field and the text at each step.
        yield return Animate.Int(this, () => shownCoins, ShowCoins, OwnedCoins, CountSeconds);
        onArrived?.Invoke();
    }

    private void ShowCoins(int coins) => (shownCoins, GoldNum.Text) = (coins, Texts.Number(coins));
}
