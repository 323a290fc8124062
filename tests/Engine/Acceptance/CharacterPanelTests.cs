/*
 * Checks that 3D models placed inside a flat card are drawn in their turn among the pictures.
 * Dialog lies at depth -500 and Toast at -300, yet Toast is seen last and hit first, so the order
 * of the tree decides and not the depth.
 */
using System.Numerics;
using Brenvale.Engine.Tests.Ui;

namespace Brenvale.Engine.Tests.Acceptance;

public sealed class CharacterPanelTests
{
    [Fact]
    public void ACharacterAndItsPetFaceThePlayerUnderDialogsAndToasts()
    {
        using var stage = new Stage();
        var card = stage.Add<Image>("Card", width: 400, height: 500).Owner;
        var hero = AddModel("Hero", 0);
        var pet = AddModel("Pet", -60);
        stage.Add<Image>("Badge", below: card);
        stage.Add<Image>("Dialog", width: 600, height: 600).Owner.LocalPosition = new Vector3(0, 0, -500);
        stage.Add<Image>("Toast").Owner.LocalPosition = new Vector3(0, 0, -300);

        Assert.Equal("Card Hero Pet Badge Dialog Toast", stage.Seen);
        Assert.All([hero, pet], model => Assert.Equal(-1, model.Forward.Z, 4));
        stage.Order.Refresh();
        Assert.Equal("Toast", PointerEvents.Current.FrontHit(new Vector2(360, 640))!.Name);

        SceneObject AddModel(string name, float x)
        {
            var model = new SceneObject(name, card) { LocalPosition = new Vector3(x, 0, -450), LocalScale = new Vector3(300) };
            // These are the raw parts of a quaternion, not degrees. With W at 0 and only Y set, it
            // stands for a half turn about Y, which is why Forward.Z is expected to be -1.
            model.LocalRotation = new Quaternion(0, 180, 0, 0);
            model.Add<MeshRenderer>().Mesh = Shapes.Box(Vector3.One, 0);
            return model;
        }
    }
}
