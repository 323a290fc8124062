namespace Brenvale.Game.Activities.Draws;

/// <summary>A guide that is shown once, after the first prize that the player already had.</summary>
/// <param name="DueKey">Stored on the device.</param>
/// <param name="DoneKey">Stored in the cloud save.</param>
public sealed record RepeatGuide(string DueKey, string DoneKey)
{
    /// <summary>Explains the crystals that repeated levels turn into.</summary>
    public static RepeatGuide Crystal => new("IsHaveGachaCrystalKey", "HadShowGachaCrystalGuideKey");

    /// <summary>Explains surplus pieces.</summary>
    public static RepeatGuide Piece => new("IsHaveSamePieceKey", "HadShowGachaPieceGuideKey");

    public bool IsDone => UserDataManager.Instance.GetBoolean(DoneKey);

    public bool IsDue => !IsDone && UserDataManager.Instance.GetBoolean(DueKey, false, KeyStore.Account);

    public void Arm() => UserDataManager.Instance.SetBoolean(DueKey, !IsDone, KeyStore.Account);

    public void Finish()
    {
        UserDataManager.Instance.SetBoolean(DoneKey, true);
        UserDataManager.Instance.SetBoolean(DueKey, false, KeyStore.Account);
    }
}
