namespace Brenvale.Engine;

/// <summary>The game's texts by number, in the player's language.</summary>
public interface ITextSource
{
    /// <summary>The text, or null when there is none of that number.</summary>
    string? Find(int id);
}
