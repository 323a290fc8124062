namespace Brenvale.Engine;

/// <summary>Children side by side.</summary>
public sealed class RowLayout : LineLayout
{
    protected override bool IsRow => true;
}
