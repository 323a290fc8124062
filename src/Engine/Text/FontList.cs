namespace Brenvale.Engine;

/// <summary>What fonts.json says: the fonts by name, and the families that put them together.</summary>
internal sealed record FontList(Dictionary<string, FontList.Face> Faces, Dictionary<string, FontList.Family> Families)
{
    public sealed record Face(string File, float Growth = 0);

    /// <param name="Regular">Names of faces; each character comes from the first that has it.</param>
    /// <param name="Bold">The same for bold text; null for a family that is bold already.</param>
    public sealed record Family(string[] Regular, string[]? Bold = null);
}
