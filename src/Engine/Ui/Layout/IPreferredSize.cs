namespace Brenvale.Engine;

/// <summary>A component that knows how large its rectangle should be to show all of it. Both answers are right at any moment.</summary>
public interface IPreferredSize
{
    float PreferredWidth { get; }

    /// <summary>The height at the rectangle's present width.</summary>
    float PreferredHeight { get; }
}
