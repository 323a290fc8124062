using System.Numerics;
using Brenvale.ContentBuilder.Models;
using Brenvale.ContentBuilder.Models.Light;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>The hands of a clock, which the finished model turns to the player's time. The part Dial names their nodes.</summary>
/// <param name="Place">Where the hands turn, looking at the dial from the front.</param>
internal sealed record Clock(string Id, Vector3 Place, Quaternion Rotation, ModelNode HourHand, ModelNode MinuteHand)
{
    private const string Node = "Clock";

    /// <summary>Takes the hands out of a piece, which keeps the dials.</summary>
    public static IReadOnlyList<Clock> TakeFrom(ModelNode piece)
    {
        var found = piece.WithPlaces().Where(item => item.Node.Name == Node).ToList();
        foreach (var node in piece.WithPlaces().Select(item => item.Node).ToList()) node.Children.RemoveAll(child => child.Name == Node);
        return [.. found.Select((item, index) => Read($"{piece.Name}_clock{index + 1}", item.Node, item.ToWorld))];
    }

    private static Clock Read(string id, ModelNode node, Matrix4x4 toWorld)
    {
        // A mirrored clock runs the right way all the same.
        if (toWorld.GetDeterminant() < 0) toWorld = Matrix4x4.CreateScale(-1, 1, 1) * toWorld;
        Matrix4x4.Decompose(toWorld, out var scale, out var rotation, out var place);
        var (hour, minute) = (HandOf("HourHand"), HandOf("MinuteHand"));
        return new Clock(id, ModelFile.ToGrid(place), rotation, hour, minute);

        ModelNode HandOf(string name)
        {
            var drawn = node.Children.Find(child => child.Name == name)!;
            var hand = new ModelNode($"{id}_{name}") { Position = ModelFile.ToGrid(place), Rotation = drawn.Rotation * rotation };
            hand.Solid.Append(drawn.Solid, Matrix4x4.CreateScale(scale), Vector3.One);
            hand.Solid = LightBaker.Bake(hand.Solid, hand.Solid.ToTree(), staysWhole: true);
            return hand;
        }
    }
}
