using System.Xml.Linq;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>
/// The camera that presents a finished big level: from an overview down along the street, and up again on the other side.
/// </summary>
internal static class ShowCamera
{
    public static XElement Write() => XElement.Parse("""
        <camera id="ShowCamera" pos="0 9 -15" angles="29 0 0" fieldOfView="34" clear="Table" depth="0.5" enabled="false">
          <Timeline>
            <tracks>
              <track target="ShowCamera">
                <keys>
                  <key time="0" position="0 9 -15" lookAt="0 0.6 0"/>
                  <key time="6" position="-7.5 4.6 -7.5" lookAt="-0.7 0.6 0"/>
                  <key time="12" position="-2.6 2.4 -6.6" lookAt="-1.2 0.7 0"/>
                  <key time="18" position="2.6 2.4 -6.6" lookAt="1.2 0.7 0"/>
                  <key time="24" position="7.5 4.6 -7.5" lookAt="0.7 0.6 0"/>
                  <key time="30" position="0 9 -15" lookAt="0 0.6 0"/>
                </keys>
              </track>
            </tracks>
          </Timeline>
        </camera>
        """);
}
