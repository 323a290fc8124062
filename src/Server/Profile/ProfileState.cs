namespace Brenvale.Server;

/// <summary>What the server keeps of a player's card besides the save.</summary>
internal sealed class ProfileState
{
    private const string NoteName = "profile";

    public int CloseShare { get; set; }

    public int LookHome { get; set; }

    public int Likes { get; set; }

    /// <summary>Set by the pet home when it opens; only then can it be shown to visitors.</summary>
    public bool HasPetHome { get; set; }

    public static ProfileState Of(Player player) => player.Note<ProfileState>(NoteName);

    public static void Change(Player player, Action<ProfileState> change)
    {
        var state = Of(player);
        change(state);
        player.Keep(NoteName, state);
    }
}
