/*
 * Checks buttons, toggles and sliders: what they report for a finger or a call from code, how they
 * look meanwhile, and when they stay silent. A test adds an Image to the stage, puts the control
 * on its object, acts through the stage's hand or the control's own members, and compares the
 * events it gathered with values, tints, sprites and sizes. xUnit makes a new instance for each
 * test case, so the stage is fresh and Dispose closes it. Squeezing takes time, so App.Run has to
 * pass some before a scale is read.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Ui;

public sealed class ControlTests : IDisposable
{
    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void AButtonIsSqueezedWhilePressedAndEndsAsItWas()
    {
        var button = stage.Add<Image>("Button", width: 300).Owner.Add<Button>();
        button.Owner.LocalScale = new Vector3(1.1f, 0.9f, 1);
        var clicks = 0;
        button.Clicked.Add(() => clicks++);

        // Close to the edge, from which the squeezed button draws back.
        stage.Hand.Press(new Vector2(360 - 164, 640));
        // Half the button is 150 * 1.1 = 165 wide, so a press at 164 hits it. Squeezed to 0.94
        // that half is about 155 and the finger lies outside, yet the release must still count as
        // a click.
        stage.App.Run(0.2f);
        Assert.Equal(1.1f * 0.94f, button.Owner.LocalScale.X, 4);
        stage.Hand.Release();
        stage.App.Run(0.2f);
        Assert.Equal((1, new Vector3(1.1f, 0.9f, 1)), (clicks, button.Owner.LocalScale));
    }

    [Fact]
    public void AControlIsDeadWhenItOrAGroupAboveIsSwitchedOff()
    {
        var group = stage.Add<PanelGroup>("Group");
        var button = stage.Add<Image>("Button", below: group.Owner).Owner.Add<Button>();
        var clicks = 0;
        button.Clicked.Add(() => clicks++);

        button.Interactable = false;
        stage.Hand.Click("Button");
        // A call from code is refused just as the finger is. After it the button itself is open
        // again and the group alone keeps it closed, which must still stop the click and show the
        // disabled tint.
        button.Click();
        (button.Interactable, group.Interactable) = (true, false);
        stage.Hand.Click("Button");
        Assert.Equal(0, clicks);
        Assert.Equal(button.DisabledTint.A, button.Get<Image>()!.CurrentMesh().Vertices[0].Color.A);

        group.Interactable = true;
        stage.Hand.Click("Button");
        Assert.Equal(1, clicks);
        Assert.Equal(Color.White, button.Get<Image>()!.CurrentMesh().Vertices[0].Color);
    }

    [Fact]
    public void AGroupKeepsOneToggleOn()
    {
        var group = stage.Add<ToggleGroup>("Tabs");
        // The tabs are 100 wide and stand 150 apart, so a click on one cannot touch its neighbour.
        var tabs = Enumerable.Range(0, 3).Select(i => stage.Add<Image>("Tab" + i, i * 150 - 150).Owner.Add<Toggle>()).ToArray();
        var news = new List<string>();
        foreach (var tab in tabs)
        {
            tab.Group = group;
            tab.Mark = new SceneObject("Mark", tab.Owner);
            tab.Changed.Add(isOn => news.Add(tab.Name + (isOn ? "+" : "-")));
        }

        stage.Hand.Click("Tab1");
        // With AllowsNone off, a second click on the chosen tab changes nothing and reports
        // nothing. Choosing another tab then reports the loss before the gain, and the list checks
        // that order.
        stage.Hand.Click("Tab1");
        tabs[2].IsOn = true;
        Assert.Equal(["Tab1+", "Tab1-", "Tab2+"], news);
        Assert.Equal([false, false, true], tabs.Select(tab => tab.Mark!.IsActive));
        Assert.Same(tabs[2], group.Chosen);

        group.AllowsNone = true;
        // Now the click may switch the chosen tab off and leave the group with none.
        stage.Hand.Click("Tab2");
        Assert.Null(group.Chosen);
    }

    [Fact]
    public void EachUseIsHeardOnceAndAClosedControlIsSilent()
    {
        var (button, toggle) = (stage.Add<Image>("Button").Owner.Add<Button>(), stage.Add<Image>("Toggle", 200).Owner.Add<Toggle>());
        (button.Sound, toggle.Sound) = ("tap", "tick");
        var heard = new List<string>();
        stage.App.Get<ControlSounds>().Wanted.Add(heard.Add);
        stage.Hand.Click("Button");
        stage.Hand.Click("Toggle");
        // A click from code sounds like one by hand, while setting IsOn from code is silent: hence
        // a second tap but no second tick.
        button.Click();
        toggle.IsOn = false;
        (button.Interactable, toggle.Interactable) = (false, false);
        stage.Hand.Click("Button");
        stage.Hand.Click("Toggle");
        Assert.Equal(["tap", "tick", "tap"], heard);
    }

    [Fact]
    public void AButtonIsPressedOnlyWhileTheFingerIsOnIt()
    {
        var button = stage.Add<Image>("Button").Owner.Add<Button>();
        var clicks = 0;
        button.Clicked.Add(() => clicks++);
        stage.Hand.Press("Button");
        // The ways add up, starting at the button's centre: on it, 200 to its right, back again,
        // and off once more. The button reaches 50 to either side. The last step ends outside, so
        // the release must not click.
        foreach (var (way, isDown) in new[] { (0, true), (200, false), (-200, true), (200, false) })
        {
            stage.Hand.MoveBy(new Vector2(way, 0));
            stage.App.Run(0.2f);
            Assert.Equal(isDown, button.Owner.LocalScale.X < 1);
            Assert.Equal(isDown ? button.PressedTint : Color.White, button.Get<Image>()!.CurrentMesh().Vertices[0].Color);
        }

        stage.Hand.Release();
        Assert.Equal(0, clicks);
    }

    [Fact]
    public void CodeSwitchesTheChosenToggleOffOnlyWhileItIsHidden()
    {
        var group = stage.Add<ToggleGroup>("Tabs");
        var tab = stage.Add<Image>("Tab", below: group.Owner).Owner.Add<Toggle>();
        tab.IsOn = true;
        // The toggle belongs to the group through its parent, without Group being set. The group
        // wants one toggle on, so this is refused while the group is active; once it is hidden the
        // same assignment goes through.
        tab.IsOn = false;
        Assert.True(tab.IsOn);
        group.Owner.SetActive(false);
        tab.IsOn = false;
        Assert.False(tab.IsOn);
    }

    [Fact]
    public void AToggleThatLeftItsGroupStaysOnWhenAnotherIsChosenThere()
    {
        var group = stage.Add<ToggleGroup>("Tabs");
        var tabs = Array.ConvertAll(["First", "Second"], name => stage.Add<Image>(name, below: group.Owner).Owner.Add<Toggle>());
        tabs[0].IsOn = true;
        // The toggle changes its group while it is on, so a later choice in the old group must no
        // longer switch it off.
        tabs[0].Group = stage.Add<ToggleGroup>("Others");
        tabs[0].Group!.AllowsNone = true;
        tabs[1].IsOn = true;
        Assert.True(tabs[0].IsOn);
    }

    [Fact]
    public void ASliderThatIsSwitchedOffStaysWhereItIs()
    {
        var slider = stage.Add<Image>("Slider", width: 400, height: 40).Owner.Add<Slider>();
        stage.Hand.Press(new Vector2(360, 640));
        // The press in the middle has set 0.5. If the closed slider still listened, the drag would
        // make it 0.75 and the next press 0.25.
        slider.Interactable = false;
        stage.Hand.MoveBy(new Vector2(100, 0));
        stage.Hand.Release();
        stage.Hand.Press(new Vector2(260, 640));
        Assert.Equal(0.5f, slider.Value);
    }

    /// <summary>
    /// A quarter of the way is 2.5 from the left and 7.5 from the right. Whole steps turn these
    /// into 2 and 8, which fits rounding a half to the even number. A part of 2 lies beyond the end
    /// and is held at the maximum of 10.
    /// </summary>
    [Theory]
    [InlineData(FillFrom.Left, 0.25f, 2)]
    [InlineData(FillFrom.Right, 0.25f, 8)]
    [InlineData(FillFrom.Left, 2, 10)]
    public void ASliderFollowsTheFinger(FillFrom from, float part, float expected)
    {
        var slider = stage.Add<Image>("Slider", width: 400, height: 40).Owner.Add<Slider>();
        var fill = stage.Add<Image>("Fill", below: slider.Owner).Rect!;
        fill.Fill();
        slider.Fill = fill;
        slider.From = from;
        slider.Max = 10;
        slider.IsWhole = true;
        var news = new List<float>();
        slider.Changed.Add(news.Add);

        // The slider is 400 wide around 360 and so begins at 160. The finger later ends 60 above
        // the middle, off a picture that is 40 high, and must still be followed.
        var left = new Vector2(160, 640);
        stage.Hand.Press(left + new Vector2(200, 0));
        Assert.Equal(5, slider.Value);
        stage.Hand.MoveTo(left + new Vector2(400 * part, 60), 0.2f);
        Assert.Equal(expected, slider.Value);
        Assert.Equal(expected, news[^1]);
        Assert.Equal(expected * 40, fill.Width, 2);

        // A copied object must bring along the value that the finger has reached.
        Assert.Equal(expected, slider.Owner.Copy().Get<Slider>()!.Value);
    }

    /// <summary>
    /// The value is held between Min and Max. With both at 0 the share to fill would be 0 / 0, and
    /// the fill must be empty instead of NaN wide. With Min 5 above Max 2 the value is Min and the
    /// fill is empty again.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 5, 0, 0)]
    [InlineData(0, 10, 20, 10, 400)]
    [InlineData(0, 10, -3, 0, 0)]
    [InlineData(5, 2, 3, 5, 0)]
    public void ASliderShowsNoMoreThanItsWholeAndNothingOfNone(float min, float max, float value, float shown, float width)
    {
        var slider = stage.Add<Image>("Slider", width: 400, height: 40).Owner.Add<Slider>();
        slider.Fill = stage.Add<Image>("Fill", below: slider.Owner).Rect!;
        slider.Fill.Fill();
        (slider.Min, slider.Max, slider.Value) = (min, max, value);
        Assert.Equal((shown, width), (slider.Value, slider.Fill.Width));
    }

    [Fact]
    public void AnUprightKnobIsHeldWhereItWasTouched()
    {
        var slider = stage.Add<Image>("Slider", width: 40, height: 400).Owner.Add<Slider>();
        (slider.From, slider.Handle) = (FillFrom.Bottom, stage.Add<Image>("Knob", width: 60, height: 60, below: slider.Owner).Rect);
        slider.Value = 0.5f;
        // The knob is 60 high around 640, so this touches it 20 above its centre and the value
        // must not jump. Moving by 40 of the 400 pixels adds 0.1. The later press at 540 misses
        // the knob, which is then at 680, so the value jumps to (540 - 440) / 400 = 0.25.
        stage.Hand.Press(new Vector2(360, 660));
        Assert.Equal(0.5f, slider.Value);
        stage.Hand.MoveBy(new Vector2(0, 40));
        Assert.Equal(0.6f, slider.Value, 3);
        stage.Hand.Release();
        stage.Hand.Press(new Vector2(360, 540));
        Assert.Equal(0.25f, slider.Value, 3);
    }

    [Fact]
    public void AButtonShowsItsPictureForAPressAndAnotherWhileItIsClosed()
    {
        var image = stage.Add<Image>("Button");
        var button = image.Owner.Add<Button>();
        button.PressedSprite = new Sprite(new Texture(10, 10));
        stage.Hand.Press("Button");
        Assert.Same(button.PressedSprite, image.OverrideSprite);
        stage.Hand.Release();
        Assert.Null(image.OverrideSprite);
        button.Interactable = false;
        Assert.Null(image.OverrideSprite);
        // The sprite arrives while the button is already closed, so the next statement opens and
        // closes it again. The pair is assigned from left to right and therefore ends closed, now
        // with the picture.
        button.DisabledSprite = new Sprite(new Texture(10, 10));
        (button.Interactable, button.Interactable) = (true, false);
        Assert.Same(button.DisabledSprite, image.OverrideSprite);
    }

    /// <summary>The picture of a closed button is grey, and so is the edge of its words.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheWordsOfAButtonFollowItsPicture(bool hasPicture)
    {
        var button = stage.Add<Image>("Button", width: 300).Owner.Add<Button>();
        var label = stage.Add<Text>("Label", width: 300, below: button.Owner);
        (label.Text, label.Outline) = ("Play", new TextOutline { Width = 2, Color = Color.White });
        // A picture for the press is there in both cases and must not be enough: the edge changes
        // for a closed button that has a picture for being closed.
        button.PressedSprite = new Sprite(new Texture(10, 10));
        if (hasPicture) button.DisabledSprite = new Sprite(new Texture(10, 10));
        foreach (var isClosed in new[] { true, false })
        {
            button.Interactable = !isClosed;
            stage.App.Frames();
            Assert.Equal(isClosed && hasPicture, label.CurrentMesh().Vertices.Any(corner => corner.Color == button.DisabledEdge));
        }
    }

    [Fact]
    public void AControlThatIsSwitchedOffAndAGroupThatClosesWhileItIsAreDeadToo()
    {
        var group = stage.Add<PanelGroup>("Group");
        var button = stage.Add<Image>("Button", below: group.Owner).Owner.Add<Button>();
        var clicks = 0;
        button.Clicked.Add(() => clicks++);
        button.Enabled = false;
        button.Click();
        Assert.Equal(0, clicks);
        (button.Enabled, group.Enabled) = (true, false);
        // A group that is not enabled has no say over its buttons, so the picture stays white.
        // Enabling the group must make up for what was set meanwhile.
        group.Interactable = false;
        Assert.Equal(Color.White, button.Get<Image>()!.CurrentMesh().Vertices[0].Color);
        group.Enabled = true;
        Assert.Equal(button.DisabledTint.A, button.Get<Image>()!.CurrentMesh().Vertices[0].Color.A);
    }

    [Fact]
    public void ASliderMayBeginAtAnyNumber()
    {
        var slider = stage.Add<Image>("Slider", width: 400, height: 40).Owner.Add<Slider>();
        (slider.Max, slider.Min) = (10, 2);
        // The middle is half of the way from 2 to 10: 2 + 0.5 * 8 = 6.
        stage.Hand.Press(new Vector2(360, 640));
        Assert.Equal(6, slider.Value, 3);
    }

    [Fact]
    public void AKnobIsHeldWhereItWasTouched()
    {
        var slider = stage.Add<Image>("Slider", width: 400, height: 40).Owner.Add<Slider>();
        slider.Handle = stage.Add<Image>("Knob", width: 60, height: 60, below: slider.Owner).Rect;
        slider.Value = 0.5f;
        // This is 20 beside the knob's centre and within its half width of 30, so the press leaves
        // the value alone and the move of 40 adds 40 / 400.
        stage.Hand.Press(new Vector2(380, 640));
        Assert.Equal(0.5f, slider.Value);
        stage.Hand.MoveBy(new Vector2(40, 0));
        Assert.Equal(0.6f, slider.Value, 3);
    }

    [Fact]
    public void ASteadyScreenOfControlsCostsNoMemory()
    {
        var view = stage.Add<ScrollView>("View", width: 600, height: 900);
        view.Owner.Add<RectMask>();
        var column = stage.Add<ColumnLayout>("Content", width: 600, below: view.Owner);
        column.Owner.Add<FitContent>().Axes = Axes.Height;
        view.Content = column.Rect;
        for (var i = 0; i < 100; i++) stage.Add<Image>("Row", width: 500, below: column.Owner).Owner.Add<Button>();
        stage.Hand.MoveTo(new Vector2(360, 640));
        // The first round is not measured, so memory that is taken just once does not count
        // against the second.
        Fling();

        Memory.AssertCostsNone(Fling);
        // Without this the test could pass on a view that stood still and had nothing to do.
        Assert.True(view.VerticalPosition < 0.9f);

        void Fling()
        {
            // Back to the top, so that the measured round has the same way to go as the first.
            view.VerticalPosition = 1;
            stage.App.Frames(100);
            view.Velocity = new Vector2(0, 3000);
            stage.App.Frames(100);
        }
    }
}
