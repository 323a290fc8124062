namespace Brenvale.Engine;

/// <summary>A member of a component or record, and the text that a template has for it.</summary>
internal readonly record struct Assignment(object Target, Member Member, MarkupValue Value)
{
    /// <summary>Keeps those from <paramref name="first"/> on in the order in which their types declare the members.</summary>
    public static void Insert(List<Assignment> into, int first, Assignment added)
    {
        var index = into.Count;
        while (index > first && into[index - 1].Member.Order > added.Member.Order) index--;
        into.Insert(index, added);
    }
}
