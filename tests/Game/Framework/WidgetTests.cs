/*
 * Checks engine widgets without starting a whole game: translated text, a box that fits its text,
 * events in animation clips, and outlines. Each test builds its own scene objects, runs the app
 * where layout or animation needs time, and compares what would be shown. The app is created
 * before the canvas, and the constructor loads the languages before a test body runs.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class WidgetTests : IDisposable
{
    private readonly App app = new(new AppOptions { ContentFolder = TestContent.Folder });
    private readonly Canvas canvas = new SceneObject("Canvas").Add<Canvas>();

    public WidgetTests() => LanguageManager.Instance.InitLanguage();

    public void Dispose() => app.Dispose();

    [Fact]
    public void ATextWithANumberSpeaksTheLanguageThatIsChosen()
    {
        var text = new SceneObject("Label", canvas.Owner).Add<CustomText>();
        text.Text = "as it was";
        // The id 0 replaces nothing, so the text set by hand stays.
        text.SetContent(0);
        Assert.Equal("as it was", text.Text);

        text.SetContent(41);
        // Both labels are inactive when the language changes. The first must be translated all the
        // same, while the copy has to keep the id 41 and show the right text once it is activated.
        text.Owner.SetActive(false);
        var copy = text.Owner.Copy(canvas.Owner).Get<CustomText>()!;
        LanguageManager.Instance.SetLanguageType(LanguageType.ChineseSimplified);
        var chinese = LanguageManager.Instance.GetInfoByID(41);
        Assert.Equal((chinese, 41), (text.Text, copy.LanguageId));
        copy.Owner.SetActive(true);
        Assert.Equal(chinese, copy.Text);
    }

    [Fact]
    public void ABoxGrowsWithTheLinesOfItsText()
    {
        var text = new SceneObject("Rules", canvas.Owner).Add<Text>();
        // The string holds a backslash and an n, not a line break, and must still be split into
        // two lines.
        text.Text = "a\\nb";
        text.Owner.Add<AdaptationText>().HeightOffSet = 20;
        app.Frames();
        Assert.Equal(["a", "b"], text.ShownLines);
        Assert.Equal(text.PreferredHeight + 20, text.Rect!.Height);
    }

    [Fact]
    public void WhatAClipSaysReachesAllWhoListen()
    {
        var card = new SceneObject("Card");
        var animator = card.Add<Animator>();
        var clip = new AnimationClip { Length = 0.1f, Events = [new ClipEvent { Text = "OpenFinished" }] };
        animator.States = [new AnimatorState { Name = "Open", Clip = clip }];
        var heard = "";
        // Each call appends, so an event reported twice would fail the comparison at the end.
        AnimationEventListener.Get(card).OnStringDelegate += (item, message) => heard += $"{item.Name} {message}";
        Assert.Single(card.GetAll<AnimationEventListener>());
        animator.Play("Open");
        app.Run(0.5f);
        Assert.Equal("Card OpenFinished", heard);
    }

    [Fact]
    public void AnOutlineReachesAsFarAsItsEdgeAndShadow()
    {
        var text = new SceneObject("Title", canvas.Owner).Add<Text>();
        var outline = text.Owner.Add<OutlineEx>();
        Assert.Equal((1f, new Vector2(0, -6)), (text.Outline!.Width, text.Outline.Shadow));
        outline.Enabled = false;
        Assert.Null(text.Outline);

        var picture = new SceneObject("Icon", canvas.Owner).Add<Image>();
        picture.Rect!.Size = new Vector2(100);
        picture.Owner.Add<OutlineEx>().OutlineWidth = 4;
        var corners = picture.CurrentMesh().Vertices;
        // The edge of 4 and the default shadow of 6 make 10, which moves the corner from -50 to
        // -60; 10 of a width of 100 is 0.1 in texture coordinates.
        Assert.Equal((new Vector3(-60, -60, 0), new Vector2(-0.1f, 1.1f)), (corners[0].Position, corners[0].Uv));
    }
}
