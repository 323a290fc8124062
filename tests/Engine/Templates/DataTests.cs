/*
 * Writes small XML files into a TemplateFolder, loads them through Resources or builds objects
 * from them with Make, and compares the resulting records, materials, animations and masks. Files
 * are added with their extension but loaded without it. Problems gathers the mistakes found on the
 * way, so an empty text is part of the proof where a template is right, and the full text is
 * compared where it is wrong.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Templates;

public sealed class DataTests : IDisposable
{
    private readonly TemplateFolder content = new();

    public void Dispose() => content.Dispose();

    [Fact]
    public void RecordsAndMaterialsStandInFilesOfTheirOwn()
    {
        content.Add("Sparks/Loud.xml", """<LoudSpark time="2" volume="0.5"/>""");
        content.Add("Mat/Ghost.xml", """<material shader="Unlit/Transparent" _Color="#FFFFFF80" _Progress="0.5"/>""");
        content.Add("Mat/Odd.xml", """<LoudSpark/>""");
        // The caller asks for a Spark, but the element's name decides the type, so the derived
        // record comes back.
        var loud = Assert.IsType<LoudSpark>(Resources.Load<Spark>("Sparks/Loud"));
        Assert.Equal((2, 0.5f), (loud.Time, loud.Volume));
        Assert.Equal(("Ghost", "Unlit/Transparent"),
            (Resources.Load<Material>("Mat/Ghost")!.Name, Resources.Load<Material>("Mat/Ghost")!.Shader));

        var lamp = content.Make("""<object><Lamp first="Sparks/Loud"/></object>""").Get<Lamp>()!;
        Assert.Equal(2, lamp.First!.Time);
        // This has to come before the load of Mat/Odd, which adds the problem expected below.
        Assert.Equal("", content.Problems);

        Assert.Null(Resources.Load<AnimationClip>("Mat/Odd"));
        Assert.Equal("Mat/Odd.xml(1): <LoudSpark> should be <AnimationClip>", content.Problems);
    }

    [Fact]
    public void AMaterialMayHaveAPicture()
    {
        var leaf = new Texture(1, 1);
        // The picture is put into the store under its path, so no file is needed for it.
        content.App.Get<AssetStore>().Put("Pictures/Leaf", leaf);
        content.Add("Mat/Tree.xml", """<material shader="Lit" _MainTex="Pictures/Leaf" _RainTex="Pictures/Rain"/>""");
        var tree = Resources.Load<Material>("Mat/Tree")!;
        Assert.Same(leaf, tree.MainTexture);
        Assert.Equal("Mat/Tree.xml(1): _RainTex=\"Pictures/Rain\" should be the path of a Texture", content.Problems);
        // A wrong picture costs only its own attribute: the material still loads with its leaf,
        // and the missing one gives the fallback, null here.
        Assert.Null(tree.Get("_RainTex", null));
    }

    [Fact]
    public void AnAttributeMayNameTheFileOfARecord()
    {
        content.Add("Sparks/Soft.xml", """<Spark time="3"/>""");
        // First is a field of type Spark, so the attribute's text is taken as a path, and the time
        // of 3 comes from that file.
        Assert.Equal(3, content.Make("""<object><Lamp first="Sparks/Soft"/></object>""").Get<Lamp>()!.First!.Time);
    }

    [Fact]
    public void ARecordInAFileOfItsOwnKnowsNoObjects()
    {
        content.Add("Sparks/Lost.xml", """<Spark time="2" target="Shade"/>""");
        // The record is loaded twice, yet the problem must be listed once, so the second load may
        // not report it again.
        Assert.Equal((2, null), (Resources.Load<Spark>("Sparks/Lost")!.Time, Resources.Load<Spark>("Sparks/Lost")!.Target));
        Assert.Equal("Sparks/Lost.xml(1): target=\"Shade\" should be the id of an object in this template", content.Problems);
    }

    [Fact]
    public void AnimationsAreWrittenInPlace()
    {
        var root = content.Make("""
            <panel>
              <Image/>
              <Animator>
                <states>
                  <state name="Open">
                    <clip length="0.5">
                      <tracks><track what="scale" keys="0: 0.5; 0.5: 1 OutBack"/></tracks>
                      <events><event time="0.2" text="OpenFinished"/></events>
                    </clip>
                  </state>
                </states>
              </Animator>
              <Tween what="place" to="0 40" curve="0 0, 0.6 1.2, 1 1"/>
              <Tween what="color" to="#FF0000"/>
            </panel>
            """);
        Assert.Equal("", content.Problems);
        // No frame has run yet, so the state Open must already show its first key, a scale of 0.5,
        // when the object is made.
        Assert.Equal(new Vector3(0.5f), root.LocalScale);
        var tweens = root.GetAll<Tween>().ToArray();
        // Two numbers fill the first two places and leave the others 0, while a colour without
        // alpha is opaque, so its last place is 1.
        Assert.Equal([new Vector4(0, 40, 0, 0), new Vector4(1, 0, 0, 1)], tweens.Select(tween => tween.To));
        Assert.Equal(1.2f, tweens[0].Curve!.At(0.6f), 3);
    }

    /// <summary>
    /// UI is layer 5 and Ground layer 6, so together they give 32 + 64 = 96. A minus takes a layer
    /// out of those before it. A bare number is the mask itself: 3 means layers 0 and 1, not layer
    /// 3.
    /// </summary>
    [Theory]
    [InlineData("UI Ground", 1 << 5 | 1 << 6)]
    [InlineData("All -UI", ~(1 << 5))]
    [InlineData("3", 3)]
    public void MasksAreWrittenAsLayers(string text, int mask) =>
        Assert.Equal(mask, content.Make($"<camera mask='{text}'/>").Get<Camera>()!.Mask);
}
