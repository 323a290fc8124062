namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>A model of the kit and its price in pieces. After the purchase an effect is due once on the activity's screen.</summary>
public sealed class ActivityDatas(PuzzleName level, int exchangeCount)
{
    private const string Due = "Ready";
    private readonly StoredText effect = new($"LasVegasPuzzleItemPlayEffectKey_{(int)level}", fallback: "No");

    public PuzzleName BattleLevels => level;

    public int ExchangeCount => exchangeCount;

    public bool IsPlayEffectsReady() => effect.Value == Due;

    public void Ready() => effect.Value = Due;

    public void Finished() => effect.Value = "Finished";
}
