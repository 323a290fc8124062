using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Pets;

namespace Brenvale.Game.Tests.Records;

/// <summary>What can be tapped on the island and in the house.</summary>
internal static class TapTargets
{
    /// <summary>Where on the screen a thing is: "Letterbox", or a kind with its number, such as "BuildFlag 2".</summary>
    public static Vector2 PointOf(string name)
    {
        var scene = PlacingScene.Current ?? throw new InvalidOperationException("There is neither an island nor a house.");
        var named = scene.Owner.GetAllBelow<ColliderEvent>().FindAll(thing => NameOf(thing) == name);
        var thing = named.Find(thing => thing.Owner.Get<BoxCollider>() is not null)
            ?? throw new InvalidOperationException($"There is no {name} to tap.");
        return scene.ViewCamera.WorldToScreen(thing.Owner.Get<BoxCollider>()!.WorldBounds.Centre).AsVector2();
    }

    private static string NameOf(ColliderEvent thing) =>
        thing.Piece is { } piece ? piece.Name.Split('@')[0] : $"{thing.EventEnum} {thing.EventParam}";
}
