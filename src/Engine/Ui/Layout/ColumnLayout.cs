namespace Brenvale.Engine;

/// <summary>Children one below the other.</summary>
public sealed class ColumnLayout : LineLayout
{
    protected override bool IsRow => false;
}
