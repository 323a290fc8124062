namespace Brenvale.Game.Tests.Records;

/// <summary>All panels but those of events, which are in a class of their own to run beside these.</summary>
public sealed class PanelRecordTests : PanelRecordTest
{
    [Theory]
    [MemberData(nameof(Parts))]
    public void TheyDoWhatTheRecordSays(int part) => Check(feature => !feature.StartsWith("Events/", StringComparison.Ordinal), part);
}
