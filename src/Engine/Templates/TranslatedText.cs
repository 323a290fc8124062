namespace Brenvale.Engine;

/// <summary>Keeps a text that a template names by its number in the player's language.</summary>
public sealed class TranslatedText : Component
{
    public Component? Target;
    public string Member = "";
    public int Number;
    public string Shown = "";

    /// <summary>Writes the text again, unless code has put another one in its place.</summary>
    internal void Refresh(string text)
    {
        if (Target == null) return;
        var member = MemberTable.Of(Target!.GetType())[Member];
        if (!Shown.Equals(member.Get(Target))) return;
        Shown = text;
        member.Set(Target, text);
    }
}
