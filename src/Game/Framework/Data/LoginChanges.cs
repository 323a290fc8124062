namespace Brenvale.Game.Framework;

/// <summary>The values that change while an account logs in again. The save that comes with the login was read before them.</summary>
internal sealed class LoginChanges
{
    private readonly Dictionary<string, string> values = [];
    private string owner = "";

    public void Note(string user, string key, string value)
    {
        if (owner != user) values.Clear();
        owner = user;
        values[key] = value;
    }

    /// <summary>The changes since the login began; none if another account has logged in.</summary>
    public List<KeyValuePair<string, string>> Take(string user)
    {
        List<KeyValuePair<string, string>> taken = owner == user ? [.. values] : [];
        values.Clear();
        return taken;
    }
}
