using System.Globalization;
using System.Numerics;
using System.Xml.Linq;
using Brenvale.ContentBuilder.Models.Geometry;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>
/// The sign of a finished big level with the player's picture, name and place on the rank list of the kit's activity.
/// <c>PuzzleRankListConfig</c> fills it in, and its camera takes the picture of it that is stamped on shared photos.
/// </summary>
/// <param name="Solid">Its shapes. The writing stands in front of a board that is 0.9 wide and reaches from 0.3 to 0.7.</param>
/// <param name="Turn">How far it is turned round, in degrees.</param>
internal sealed record RankSign(Solid Solid, Vector3 Place, float Turn)
{
    public const string Node = "Sign";

    /// <param name="board">The object that shows <see cref="Solid"/>.</param>
    public XElement Write(XElement board)
    {
        var place = string.Create(CultureInfo.InvariantCulture, $"{Place.X} {Place.Y} {Place.Z}");
        var sign = XElement.Parse("""
            <object id="Sign">
              <object id="Sign_Head" pos="-0.28 0.5 -0.05" scale="0.22"><SpriteRenderer/></object>
              <object id="Sign_HeadIcon" pos="-0.28 0.5 -0.06" scale="0.22"><SpriteRenderer/></object>
              <words id="Sign_Text" pos="-0.09 0.56 -0.05" fontSize="9" color="#5A3A22" alignment="MiddleLeft"/>
              <words id="Sign_Text_NUM" pos="-0.1 0.43 -0.05" fontSize="13" fontStyle="Bold" color="#C8443C" alignment="MiddleLeft"/>
              <camera id="SignCamera" pos="0 0.5 -2" fieldOfView="15" clear="Color" background="#FFFFFF00" enabled="false"/>
            </object>
            """);
        sign.AddFirst(board);
        sign.Add(new XAttribute("pos", place), new XAttribute("angles", FormattableString.Invariant($"0 {Turn} 0")));
        foreach (var item in sign.DescendantsAndSelf().Where(item => item.Attribute("id") is not null))
            item.SetAttributeValue("layer", "Sign");
        return sign;
    }
}
