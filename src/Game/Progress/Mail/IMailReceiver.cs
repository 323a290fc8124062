namespace Brenvale.Game.Progress;

/// <summary>A feature whose stored keys mails can change. It is told every key and acts on its own.</summary>
public interface IMailReceiver
{
    /// <summary>What a reward mail adds to while nothing is stored under the key.</summary>
    int StartOf(string key) => 0;

    /// <summary>A reward mail was claimed.</summary>
    void AddData(string key, string value);

    /// <summary>A repair mail has overwritten the key.</summary>
    void CoverData(string key, string value);
}
