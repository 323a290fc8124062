using System.Xml.Linq;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>The camera that presents a finished big level: it glides along the board and back while it turns to its middle.</summary>
internal static class ShowCamera
{
    public static XElement Write() => XElement.Parse("""
        <object id="ShowDolly">
          <Tween what="angles" from="0 38 0 0" to="0 -38 0 0" time="14" ease="InOutSine" loops="-1" backAndForth="true"/>
          <camera id="ShowCamera" pos="0 6.2 -12" angles="25 0 0" fieldOfView="34" clear="Table" depth="0.5" enabled="false"/>
        </object>
        """);
}
