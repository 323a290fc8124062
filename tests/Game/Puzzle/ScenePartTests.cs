using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Puzzle;

public sealed class ScenePartTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void AWallThatStepsAsideForTheViewStillCarriesTheRoof()
    {
        var (wall, roof) = (Slot("A01"), Slot("A02"));
        wall.ItemObj!.Add<PuzzleItemController>().AsDirect.IsLeft = true;
        roof.HideObjList.Add(wall.ItemObj);
        Assert.True(roof.IsShielded());

        wall.PlaceAtOnce();
        Face(Direction.Direction_Left);
        Assert.Equal((false, false), (wall.ItemObj.ActiveSelf, roof.IsShielded()));

        Face(Direction.Direction_Front);
        Assert.True(wall.ItemObj.ActiveSelf);

        wall.TakeBack();
        Assert.Equal((false, true), (wall.ItemObj.ActiveSelf, roof.IsShielded()));
    }

    [Fact]
    public void TheOutlineOfAPlaceStandsOutFromItsFilling()
    {
        var mark = new SceneObject("Mark");
        mark.SetActive(false);
        mark.Add<Footprint>().Outline = [0, 0, 1, 0, 1, 1, 0, 1];
        mark.SetActive(true);
        var alphas = mark.Get<MeshRenderer>()!.Mesh!.Vertices.ToArray().Select(vertex => vertex.Color >> 24).Distinct().ToList();
        Assert.Equal(2, alphas.Count);
        Assert.True(alphas[0] < alphas[1] / 2);
    }

    private static AssemblyController Slot(string name)
    {
        var slot = new SceneObject(name).Add<AssemblyController>();
        slot.ItemObj = new SceneObject(name + "_item");
        slot.ItemObj.SetActive(false);
        return slot;
    }

    private static void Face(Direction side) => PuzzleManager.Instance.Face(side);
}
