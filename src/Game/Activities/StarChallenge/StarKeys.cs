namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>What the star challenge stores on this device.</summary>
internal static class StarKeys
{
    public const string Announced = "ChallengeStarIsShowPopPanelTimeKey";

    /// <summary>The <see cref="StarAttempt"/> whose end the server does not know yet.</summary>
    public static StoredText Attempt { get; } = new("ChallengeStarLevelInfo_4", KeyStore.Account);

    /// <summary>The levels that the player has won.</summary>
    public static StoredInt Victories { get; } = new("ChallengeModelCountKey_4", KeyStore.Account);

    /// <summary>How often the player was told that the model can be turned.</summary>
    public static StoredInt TurnHints { get; } = new("ShowRortatCountKey", KeyStore.Account);

    /// <summary>The placed pieces of a level, apart from its ordinary progress.</summary>
    public static StoredText Pieces(PuzzleName level) => new(level + "ChallengeStarProcessBase", KeyStore.Account);
}
