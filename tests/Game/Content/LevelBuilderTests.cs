/*
 * Checks that level recipes in XML become scenes and tray pictures, and that faulty recipes or
 * table rows are reported. Most tests hand a recipe to Build, which stores it as levels/Arch.xml,
 * runs LevelBuilder and starts an App on the output. They then open bundles by name, load the
 * scene LevelArch, step the app once and look at its objects. The tests of the linters build
 * nothing and check the source files directly. Builder and linters both add to the problems list,
 * which the tests compare with what they expect.
 */
using System.Numerics;
using Brenvale.ContentBuilder;
using Brenvale.ContentBuilder.Levels;
using Brenvale.ContentBuilder.Tables;
using Brenvale.ContentChecker;
using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Content;

public sealed class LevelBuilderTests : IDisposable
{
    /// <summary>
    /// A02 has its bottom at y=1 and is 0.3 high, so the finished model ends at 1.3. The tray order
    /// differs from the order of the ids, and only A03 spins.
    /// </summary>
    private const string Arch = """
        <level tray="A02 A01 A03">
          <piece id="A01" from="front right"><box size="0.3 1 0.3" x="-0.5"/></piece>
          <piece id="A02" after="A01"><box size="1.3 0.3 0.3" y="1"/></piece>
          <piece id="A03" after="A01" spin="0 360 0"><box size="0.5 0.5 0.1" z="0.5"/></piece>
        </level>
        """;

    private readonly string folder = Directory.CreateTempSubdirectory("levels-").FullName;
    private readonly List<ContentProblem> problems = [];

    /// <summary>
    /// xUnit calls this after the test method has ended, when its using declarations have already
    /// disposed the app that reads from the folder.
    /// </summary>
    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void ALevelIsASceneWithSlotsHiddenPiecesAndTheFinishedModel()
    {
        using var app = Build(Arch);
        // The bundle is opened before its scene is loaded by name; the other tests that load the
        // scene keep this order.
        Assert.NotNull(Open("levelarch"));
        app.Get<Scenes>().Load("LevelArch");
        app.Step(0.1f);
        Assert.Empty(app.Log.Lines);

        var stage = app.World.Find("Level")!.FindChild("Assembly/A")!;
        // Each slot is followed by its item, in the order of the ids and not of the tray. A01,
        // which waits for no other piece, has a footprint, and that comes last.
        Assert.Equal(
            ["A01", "A01_item", "A02", "A02_item", "A03", "A03_item", "A01_footprint"],
            stage.Children.Select(child => child.Name));
        var slot = stage.FindChild("A02")!;
        Assert.Equal(Layers.Find("AssemblyLayer"), slot.Layer);
        Assert.Null(slot.Get<Renderer>());
        // A slot stands at the middle of its piece: the bottom at 1 plus half of 0.3.
        Assert.Equal(1.15f, slot.Position.Y, 3);
        // The collider is the piece's box grown by 0.3 along each axis, but at least 1: the width
        // is 1.3 + 0.3 = 1.6, while height and depth, 0.6 each, are raised to 1.
        Assert.Equal(new Vector3(1.6f, 1, 1), slot.Get<BoxCollider>()!.Size);
        Assert.False(stage.FindChild("A02_item")!.ActiveSelf);
        Assert.Equal(slot.Position, stage.FindChild("A02_item")!.Position);

        var show = app.World.Find("Show")!;
        Assert.NotNull(show.FindChild("sky"));
        Assert.Equal("A03_moving", show.GetAllBelow<Tween>().Single().Owner.Name);
        Assert.Equal(1.3f, show.FindChild("Model1")!.Get<MeshRenderer>()!.Bounds.Max.Y, 3);
    }

    [Fact]
    public void EachPieceHasItsPictureInTheOrderOfTheTray()
    {
        using var app = Build(Arch);
        var pictures = Open("arch_0")!.LoadAll<Sprite>();
        Assert.Equal(["A02", "A01", "A03"], pictures.Select(picture => picture.Name));
        // As the stage camera sees it: 256 canvas units for one of the level, but no wider than its cell in the tray.
        Assert.InRange(pictures[0].Size.X, 120, 122);
        Assert.InRange(pictures[1].Size.Y, 135, 138);
        // AlphaAt takes a place as fractions of the texture, hence the division. Full alpha shows
        // that the area points at the drawn beam and not at an empty part of the sheet.
        Assert.Equal(1,
            pictures[0].Texture.AlphaAt((pictures[0].Area.Centre) / new Vector2(pictures[0].Texture.Width, pictures[0].Texture.Height)));

        Assert.Equal("arch", Open("arch")!.Load<Sprite>("Arch")!.Name);
        Assert.NotNull(Open("arch_gray")!.Load<Sprite>("arch_gray"));
    }

    [Fact]
    public void ATrayWithoutAnOrderBeginsWithTheBaseAndMixesTheRest()
    {
        // The eight boxes differ only in colour. They become A01 to A08 and wait for A09, which is
        // written last, so neither the recipe's order nor that of the ids could put A09 first.
        string[] colors = ["#202020", "#F02020", "#20F020", "#2020F0", "#F0F020", "#F020F0", "#20F0F0", "#F0F0F0"];
        var blocks = colors.Select((color, i) => $"<piece id='A0{i + 1}' after='A09'><box size='0.3' y='0.1' color='{color}'/></piece>");
        using var app = Build($"<level>{string.Concat(blocks)}<piece id='A09'><box size='1 0.1 1'/></piece></level>");
        Assert.Empty(problems);
        var tray = Open("arch_0")!.LoadAll<Sprite>().Select(picture => picture.Name).ToList();
        Assert.Equal("A09", tray[0]);
        // Of the 40320 orders of eight pieces, just the sorted one fails here.
        Assert.NotEqual(tray.Skip(1).Order(), tray.Skip(1));
    }

    [Fact]
    public void SmallDistantPartsStandTogetherInTheirPicture()
    {
        using var app = Build("""
            <level>
              <piece id="A01"><box size="0.1 0.2 0.1" x="-0.6"/><box size="0.1 0.2 0.1" x="0.6"/></piece>
              <piece id="A02" from="front"><box size="0.5 0.4 0.1" x="-0.3" y="0.3"/><box size="0.5 0.4 0.1" x="0.3" y="0.3"/></piece>
            </level>
            """);
        Assert.Empty(problems);
        var widths = Open("arch_0")!.LoadAll<Sprite>().Select(picture => picture.Size.X).ToList();
        // The posts of A01 span 1.3, about 333 units at 256 each. Pushed together they need 2 ×
        // 0.1 × 256 = 51.2, and up to 14 more are allowed.
        Assert.InRange(widths[0], 0.2f * 256, 0.2f * 256 + 14);
        Assert.InRange(widths[1], 120, 122);
    }

    [Fact]
    public void WhatWasPutTogetherBeforeIsOnePieceOfTheNextStage()
    {
        // Stage B comes first, and the last stage has the letter A. Its piece A02 has no shapes of
        // its own: the group stands for what stage B has built.
        using var app = Build("""
            <level>
              <stage>
                <piece id="B01"><box size="0.4" x="0.6"/></piece>
                <piece id="B02" after="B01"><box size="0.4" x="0.6" y="0.4" color="#C04020"/></piece>
              </stage>
              <stage camera="0 5 -9" size="3"><piece id="A01"><box size="1 0.2 1" y="0.9"/></piece><piece id="A02" group="B"/></stage>
            </level>
            """);
        Assert.Equal(["B01", "B02", "A01", "A02_B_gray"], Open("arch_0")!.LoadAll<Sprite>().Select(picture => picture.Name));
        Open("levelarch");
        app.Get<Scenes>().Load("LevelArch");
        app.Step(0.1f);
        var level = app.World.Find("Level")!;
        // The two cubes of stage B make a box of 0.4 by 0.8 by 0.4. Grown by 0.3 it is 0.7 by 1.1
        // by 0.7, and the sides below 1 are raised to 1.
        Assert.Equal(new Vector3(1, 1.1f, 1), level.FindDeep("A02")!.Get<BoxCollider>()!.Size);
        Assert.Equal(0.6f, level.FindDeep("A02")!.Position.X, 3);
        // Alone it stands in the middle of the table.
        Assert.Equal(0, level.FindDeep("B01")!.Position.X, 3);
    }

    [Fact]
    public void ABigLevelHasAGroundAndPiecesThatOtherLevelsOpen()
    {
        // Build reads these files, so they come first. The table gives Hut the number 12, which
        // returns in the picture's name, and parts.xml defines the colour mud.
        Write("names/PuzzleName.csv", "value,name\n12,Hut\n");
        Write("levels/Kit/parts.xml", "<parts><colors mud='#806040'/></parts>");
        Write("levels/Kit/Hut.xml", """
            <level>
              <piece id="A01"><box size="2 0.1 2"/></piece><piece id="A02" after="A01"><box size="0.5" y="0.1" color="mud"/></piece>
            </level>
            """);
        // The pieces stand about 4 apart, which big allows, while an ordinary level may be at most
        // 2 wide. Without its base A01 the Hut is just a cube of 0.5.
        using var app = Build("""
            <level big="true">
              <ground><box size="5 0.1 3"/></ground>
              <piece id="A01"><ball r="0.2" at="-2 0.1 0"/></piece>
              <piece id="A02" lockedBy="Hut"><model name="Hut" without="A01" x="2"/></piece>
              <sign at="1 0 -1" turn="-16"><box size="0.9 0.4 0.05" y="0.3"/></sign>
            </level>
            """);
        Assert.Empty(problems);
        Assert.Equal(["A01_p_0", "A02_12_gray"], Open("arch_0")!.LoadAll<Sprite>().Select(picture => picture.Name));
        Open("levelarch");
        app.Get<Scenes>().Load("LevelArch");
        app.Step(0.1f);
        var level = app.World.Find("Level")!;
        Assert.Equal(Vector3.One, level.FindDeep("A02")!.Get<BoxCollider>()!.Size);
        Assert.NotNull(level.FindChild("Assembly/Ground"));
        Assert.False(level.FindDeep("ShowCamera")!.Get<Camera>()!.Enabled);

        var sign = level.FindChild("Show/Sign")!;
        Assert.Equal(new Vector3(1, 0, -1), sign.Position);
        Assert.All(sign.Children.Append(sign), item => Assert.Equal(Layers.Find("Sign"), item.Layer));
        Assert.NotNull(sign.FindChild("Sign_Text_NUM")!.Get<WorldText>());
    }

    /// <summary>
    /// The first row agrees with Arch, which has three pieces and the number 3 in the names; the
    /// others each break one rule. City 2 fails because it is city 1 that lists the level, and
    /// PlayMode 2 fails because level 3 also stands in UnlockTheConditions.
    /// </summary>
    [Theory]
    [InlineData("3,Arch,1,1,1,1,3,A_House,", "3", null)]
    [InlineData("4,Arch,1,1,1,1,3,A_House,", "4", "Id: must be 3")]
    [InlineData("3,Arch,1,1,1,1,9,A_House,", "3", "PieceNum: must be 3")]
    [InlineData("3,Arch,1,1,1,1,3,B_Roof;A_House,", "3", "PackageInfo")]
    [InlineData("3,Arch,1,2,1,1,3,A_House,", "3", "must name this level")]
    [InlineData("3,Arch,1,1,1,2,3,A_House,", "3", "must name free levels")]
    [InlineData("3,Gone,1,1,1,1,3,A_House,", "3", "the recipe Arch has no row")]
    public void RowsMustAgreeWithTheirRecipes(string row, string cityLevels, string? message)
    {
        Write("levels/Arch.xml", Arch);
        Write("names/PuzzleName.csv", "value,name\n3,Arch\n");
        Write("tables/LevelConfig/Level.csv", "Id,NameDes,TextureNum,City,Type,PlayMode,PieceNum,PackageInfo,CameraMovePosBorder\n" + row);
        Write("tables/LevelConfig/LevelCity.csv", $"Id,LevelArray,UnlockTheConditions\n1,{cityLevels},{cityLevels}");
        LevelRowLinter.Check(folder, problems);
        if (message is null) Assert.Empty(problems);
        else Assert.Contains(message, problems[0].ToString());
    }

    [Fact]
    public void TunesMustExistAndHoldersBeKnownToTheGame()
    {
        // VIP and LILI_hat are accepted, while LILLI_hat has one letter too many and must be
        // reported.
        Write("levels/Arch.xml", "<level><show holder='VIP'/><show holder='LILI_hat'/><show holder='LILLI_hat'/></level>");
        const string Columns = "Id,NameDes,TextureNum,City,Type,PlayMode,PieceNum,PackageInfo,CameraMovePosBorder";
        Write("tables/LevelConfig/Level.csv", Columns + "\n3,Arch,1,1,4,1,0,,");
        Write("tables/MusicConfig/LevelMusic.csv", "Id,MusicPath\n3,waltz");
        Write("names/PuzzleName.csv", "value,name\n3,Arch\n");
        HolderLinter.Check(folder, problems);
        LevelRowLinter.Check(folder, problems);
        Assert.Equal(["holder LILLI_hat", "row 3, MusicPath"], problems.Select(problem => problem.Place));
    }

    /// <summary>
    /// Each recipe must give exactly one problem, so one fault may not set off further messages.
    /// The post of 1.2 shares a height of 1 with the cube A01 and so stands inside it. The balls of
    /// radius 0.05 differ in colour but are too small to tell two cubes apart. In the last case a
    /// panel 1.5 wide hides a cube of 0.3 from the front.
    /// </summary>
    [Theory]
    [InlineData("<piece id='A01' group='B'/>", "should be the letter of an earlier stage")]
    [InlineData("<piece id='A01' after='A02'><box size='1'/></piece><piece id='A02' after='A01'><box size='1'/></piece>", "waits for")]
    [InlineData("<piece id='A01'><box size='1'/></piece><piece id='A01'><box size='1'/></piece>", "there are two pieces A01")]
    [InlineData("<piece id='A01'><box size='3 1 1'/></piece>", "a level is at most 2 wide")]
    [InlineData("<piece id='A01'><box size='0.1'/></piece>", "is smaller than 0.25")]
    [InlineData("<piece id='Roof'><box size='1'/></piece>", "id=\"Roof\" should be a letter and a number")]
    [InlineData("<piece id='A01' from='above'><box size='1'/></piece>", "should be some of front, left, back, right")]
    [InlineData("<piece id='A01'><box size='1'/><group/></piece>", "this group is empty")]
    [InlineData("<piece id='A1'><box size='1'/></piece><piece id='A10'><ball r='1'/></piece>", "equally long")]
    [InlineData("<piece id='B01'><box size='1'/></piece>", "the last stage must have the letter A")]
    [InlineData("<piece id='A01'><box size='0.4'/></piece><piece id='A02'><box size='0.4' x='0.6'/></piece>", "A01 and A02 can't be told")]
    [InlineData(
        "<piece id='A01'><box size='0.9 0.1 0.9'/></piece>"
        + "<piece id='A02' after='A01' from='front right'><box size='0.05 0.4 0.8' at='0.4 0.1 0'/></piece>"
        + "<piece id='A03' after='A01' from='left'><box size='0.05 0.4 0.8' at='-0.4 0.1 0'/></piece>", "A02 and A03 can't be told")]
    [InlineData(
        "<piece id='A01'><box size='0.4'/><ball r='0.05' at='0 0.1 -0.2' color='#D03020'/></piece>"
        + "<piece id='A02'><box size='0.4' x='0.6'/><ball r='0.05' at='0.6 0.1 -0.2' color='#E0B020'/></piece>",
        "A01 and A02 can't be told")]
    [InlineData("<piece id='A01'><box size='1 0.5 1'/></piece><piece id='A02'><ball r='0.2' y='0.5'/></piece>", "should name one of A01")]
    [InlineData("<piece id='A01'><box size='1'/></piece><piece id='A02'><box size='0.3 1.2 0.3'/></piece>", "A02 stand inside A01")]
    [InlineData(
        "<piece id='A01'><box size='1.5 1.5 0.2'/></piece><piece id='A02' after='A01' from='front back'><box size='0.3' z='0.3'/></piece>",
        "A02 can't be hit from the side Front")]
    public void WhatNobodyCouldPutTogetherIsAnError(string pieces, string message)
    {
        // A faulty recipe must not throw: Build still returns an app, which isn't needed here and
        // is disposed at once.
        Build($"<level>{pieces}</level>").Dispose();
        Assert.Contains(message, Assert.Single(problems).ToString());
    }

    /// <summary>
    /// Seen from the front, the edge of wall A02 reaches from x=-0.52 to -0.48 and the post before
    /// it from -0.54 to -0.46, so nothing of the wall shows. It must be open from there all the
    /// same. A04 stands behind A03, for which it waits, and is not.
    /// </summary>
    [Fact]
    public void ASideWallCanBePlacedFromTheFrontAlthoughAPostHidesItsEdge()
    {
        using var app = Build("""
            <level>
              <piece id="A01"><box size="1.2 0.1 1.2"/><mirror><box size="0.08 0.9 0.08" at="0.5 0.1 -0.5"/></mirror></piece>
              <piece id="A02" after="A01" from="left"><box size="0.04 0.8 0.8" at="-0.5 0.1 0"/></piece>
              <piece id="A03" after="A01"><box size="0.9 0.85 0.06" at="0 0.1 -0.5" color="#C04020"/></piece>
              <piece id="A04" after="A03" from="back"><box size="0.04 0.4 0.6" y="0.1" color="#2040C0"/></piece>
            </level>
            """);
        Assert.Empty(problems);
        Assert.NotNull(Open("levelarch"));
        app.Get<Scenes>().Load("LevelArch");
        app.Step(0.1f);
        var slots = app.World.Find("Level")!.GetAllBelow<AssemblyController>(withInactive: true);
        Assert.Equal(["A01", "A02", "A03"],
            slots.Where(slot => slot.IsOpenFrom(Direction.Direction_Front)).Select(slot => slot.Name));
    }

    [Fact]
    public void APlaceIsClosedFromASideWhileALaterPieceHidesIt()
    {
        using var app = Build("""
            <level>
              <piece id="A01"><box size="1.2 0.1 1.2"/></piece>
              <piece id="A02" after="A01" from="front back"><box size="0.3" y="0.1" color="#C04020"/></piece>
              <piece id="A03" after="A01"><box size="1 0.9 0.06" at="0 0.1 -0.4"/></piece>
            </level>
            """);
        Assert.Empty(problems);
        Assert.NotNull(Open("levelarch"));
        app.Get<Scenes>().Load("LevelArch");
        app.Step(0.1f);
        var slots = app.World.Find("Level")!.GetAllBelow<AssemblyController>(withInactive: true);
        // The wall A03 hides A02 in the finished model, so A02 isn't seen from the front. Its
        // place is open nevertheless, as long as the wall has not been placed.
        Assert.False(slots[1].IsSeenFrom(Direction.Direction_Front));
        Assert.True(slots[1].IsOpenFrom(Direction.Direction_Front));

        slots[2].PlaceAtOnce();
        Assert.False(slots[1].IsOpenFrom(Direction.Direction_Front));
        Assert.True(slots[1].IsOpenFrom(Direction.Direction_Back));
    }

    [Fact]
    public void TheFinishedModelTurnsTheHandsOfItsClocks()
    {
        using var app = Build("""
            <level>
              <piece id="A01"><box size="1"/><group id="Clock" turn="90" at="-0.51 0.5 0">
                <group id="HourHand" turn="0 0 55"><box size="0.05 0.2 0.01"/></group>
                <group id="MinuteHand" turn="0 0 -54"><box size="0.03 0.3 0.01"/></group>
              </group></piece>
            </level>
            """);
        Assert.NotNull(Open("levelarch"));
        app.Get<Scenes>().Load("LevelArch");
        app.Step(0.1f);
        var clock = app.World.Find("Show")!.GetAllBelow<Time_clock>().Single();
        // The hand turns back by 6 degrees a minute, so 15 minutes give 270. The remainder makes 0
        // of the 360 at a full hour.
        Assert.Equal((360 - app.Clock.Now.Minute * 6) % 360, clock.Fen!.LocalAngles.Z, 0.1f);
        Assert.Equal(0, Vector3.Distance(Vector3.UnitX, clock.Owner.Forward), 0.001f);
    }

    /// <summary>
    /// The result can be null; a caller that uses it with ! then fails on the null.
    /// </summary>
    private Bundle? Open(string name) => Bundle.Open(Path.Combine(folder, "out/bundles", name));

    private void Write(string path, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder, path))!);
        File.WriteAllText(Path.Combine(folder, path), text);
    }

    /// <summary>
    /// Returns an app even when the recipe is faulty; the caller checks problems and disposes the
    /// app. The file name Arch leads to the scene LevelArch and the bundles levelarch, arch, arch_0
    /// and arch_gray.
    /// </summary>
    private App Build(string recipe)
    {
        Write("levels/Arch.xml", recipe);
        var output = Directory.CreateDirectory(Path.Combine(folder, "out")).FullName;
        Directory.CreateDirectory(Path.Combine(output, "Mat"));
        // No other builder runs here, so the two materials are written into the output by hand
        // before the app starts.
        File.WriteAllText(Path.Combine(output, "Mat/Paint.xml"), "<material shader='Lit'/>");
        File.WriteAllText(Path.Combine(output, "Mat/Footprint.xml"), "<material shader='Mark'/>");
        LevelBuilder.Build(folder, output, problems);
        return new App(new AppOptions { ContentFolder = output });
    }
}
