/*
 * Tests the parts of a level's scene on objects built by hand instead of a loaded level. Slot
 * makes a slot with a hidden item, and Face tells the PuzzleManager which side is in view, which
 * shows or hides items without a camera. The recurring rule is that being placed and being visible
 * are different things: a placed item may be hidden for one side and still count.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Puzzle;

public sealed class ScenePartTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void AKitPartTurnsOnceForTwoQuickPresses()
    {
        var part = new SceneObject("Part").Add<AssembleItem>();
        part.HandleRotation();
        game.App.Step(0.1f);
        // The second press falls into the turn that the first one began and must be dropped, not
        // queued, for Forward to end at UnitX.
        part.HandleRotation();
        game.App.RunUntil(() => !part.IsRotating);

        Assert.Equal(0, Vector3.Distance(Vector3.UnitX, part.Owner.Forward), 0.001f);
    }

    [Fact]
    public void AWallThatStepsAsideForTheViewStillCarriesTheRoof()
    {
        var (wall, roof) = (Slot("A01"), Slot("A02"));
        // An item with IsLeft steps aside while the left side is in view.
        wall.ItemObj!.Add<PuzzleItemController>().AsDirect.IsLeft = true;
        // The roof needs the wall, so it is shielded until the wall is placed.
        roof.HideObjList.Add(wall.ItemObj);
        Assert.True(roof.IsShielded());

        wall.PlaceAtOnce();
        Face(Direction.Direction_Left);
        // The wall is hidden by the view but still placed. If shielding looked at visibility,
        // turning the board would close the roof's slot again.
        Assert.Equal((false, false), (wall.ItemObj.ActiveSelf, roof.IsShielded()));

        Face(Direction.Direction_Front);
        Assert.True(wall.ItemObj.ActiveSelf);

        wall.TakeBack();
        Assert.Equal((false, true), (wall.ItemObj.ActiveSelf, roof.IsShielded()));
    }

    [Fact]
    public void WhatBelongsToAPieceComesAndGoesWithIt()
    {
        var (slot, flame, handle) = (Slot("A01"), new SceneObject("Flame"), new SceneObject("Handle"));
        flame.SetActive(false);
        // The flame hangs on the slot and the handle on the item, and they follow different rules.
        // The flame is on as long as the piece is placed, from any side. The handle goes only
        // while the placed piece steps aside, and is back once the piece is taken away.
        slot.ShowObjList.Add(flame);
        var item = slot.ItemObj!.Add<PuzzleItemController>();
        item.AsDirect.IsLeft = true;
        item.HideObjList.Add(handle);

        slot.PlaceAtOnce();
        Assert.Equal((true, true), (flame.ActiveSelf, handle.ActiveSelf));
        Face(Direction.Direction_Left);
        Assert.Equal((true, false), (flame.ActiveSelf, handle.ActiveSelf));
        slot.TakeBack();
        Assert.Equal((false, true), (flame.ActiveSelf, handle.ActiveSelf));
    }

    [Fact]
    public void LogosAndWaterOfAFinishedModelHaveLayersOfTheirOwnAndItsSpareLightsStayOff()
    {
        var level = new SceneObject("Level");
        // The level stays inactive until its fields are set, because the layers are expected as
        // soon as it is activated.
        level.SetActive(false);
        var (assembly, show) = (Below(level, "Assembly"), Below(level, "Show"));
        var (logo, pond, tree) = (Below(show, "LOGO"), Below(show, "Pond"), Below(show, "Tree"));
        // The pond starts on the Water layer, which is what sends it to ShowWater while the plain
        // tree goes to PuzzleShow.
        pond.Layer = Layers.Find("Water");
        var (lamp, spare) = (Below(show, "Lamp").Add<Light>(), Below(show, "Spare").Add<Light>());
        var scene = level.Add<PuzzleConfig>();
        (scene.PuzzleObj, scene.PuzzleEffectObj, scene.HideLightListOnStart) = (assembly, show, [spare]);

        level.SetActive(true);
        Assert.Equal(
            (Layers.Find("Logo"), Layers.Find("ShowWater"), Layers.Find("PuzzleShow")), (logo.Layer, pond.Layer, tree.Layer));
        scene.ShowFinishedModel();
        Assert.Equal((true, false), (lamp.Owner.ActiveSelf, spare.Owner.ActiveSelf));
    }

    [Fact]
    public void TheOutlineOfAPlaceStandsOutFromItsFilling()
    {
        var mark = new SceneObject("Mark");
        mark.SetActive(false);
        // The numbers are pairs of coordinates, here the four corners of a unit square.
        mark.Add<Footprint>().Outline = [0, 0, 1, 0, 1, 1, 0, 1];
        mark.SetActive(true);
        // The top byte of a vertex colour is its alpha. Exactly two values may occur, in the order
        // of the vertices, and the first must be less than half of the second.
        var alphas = mark.Get<MeshRenderer>()!.Mesh!.Vertices.ToArray().Select(vertex => vertex.Color >> 24).Distinct().ToList();
        Assert.Equal(2, alphas.Count);
        Assert.True(alphas[0] < alphas[1] / 2);
    }

    private static SceneObject Below(SceneObject parent, string name) => new(name, parent);

    private static AssemblyController Slot(string name)
    {
        var slot = new SceneObject(name).Add<AssemblyController>();
        slot.ItemObj = new SceneObject(name + "_item");
        // An item that has not been placed is hidden, and the tests start from that state.
        slot.ItemObj.SetActive(false);
        return slot;
    }

    private static void Face(Direction side) => PuzzleManager.Instance.Face(side);
}
