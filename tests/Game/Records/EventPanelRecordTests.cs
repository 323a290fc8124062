/*
 * Narrows the inherited check to the features under "Events/", with one case for each part.
 */
namespace Brenvale.Game.Tests.Records;

public sealed class EventPanelRecordTests : PanelRecordTest
{
    [Theory]
    [MemberData(nameof(Parts))]
    public void TheyDoWhatTheRecordSays(int part) => Check(feature => feature.StartsWith("Events/", StringComparison.Ordinal), part);
}
