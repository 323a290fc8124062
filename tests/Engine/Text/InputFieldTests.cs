/*
 * Plays a player at an input field, with clicks, keys, typing and drags of the stage's Hand, and
 * checks text, selection, clipboard and editing state. The constructor puts a field of 400 x 60
 * units in the middle of the canvas, so it spans x 160 to 560 at y 640, and records what its two
 * events report. The caret is checked indirectly: a character is typed, and its place in the text
 * shows where the caret stood.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Texts;

public sealed class InputFieldTests : IDisposable
{
    private readonly ContentStage stage = new();
    private readonly InputField input;
    /// <summary>
    /// Both events write into one list, so the tests also check the order in which they come.
    /// </summary>
    private readonly List<string> heard = [];

    public InputFieldTests()
    {
        input = stage.Add<Image>("Field", 400, 60).Owner.Add<InputField>();
        input.Changed.Add(heard.Add);
        input.Ended.Add(text => heard.Add($"done: {text}"));
    }

    /// <summary>
    /// Lines are joined without a separator, so "one" above "two" reads "onetwo".
    /// </summary>
    private string Shown => string.Concat(input.Label!.ShownLines);

    public void Dispose() => stage.Dispose();

    [Fact]
    public void ThePlayerTypesCorrectsAndLeaves()
    {
        // Nothing is being edited before the first click, so these letters must not arrive.
        stage.Hand.Type("lost");
        stage.Hand.Click("Field");
        // Backspace in an empty field changes nothing and must not be heard.
        stage.Hand.Key(Key.Backspace);
        stage.Hand.Type("Ann🎉");
        // Delete has nothing to remove at the end. The Backspace after it takes away the whole
        // emoji, though that is two chars.
        stage.Hand.Key(Key.Delete);
        stage.Hand.Key(Key.Backspace);
        stage.Hand.Key(Key.Home);
        stage.Hand.Type("J");
        // The caret stands behind the typed "J", so Delete removes the "A" and "JAnn" becomes
        // "Jnn".
        stage.Hand.Key(Key.Delete);
        Assert.Equal("Jnn", Shown);
        stage.Hand.Key(Key.Enter);
        stage.Hand.Type("lost");
        Assert.Equal(["Ann🎉", "Ann", "JAnn", "Jnn", "done: Jnn"], heard);
    }

    [Fact]
    public void TheHintGivesWayToTheTextAndAClosedFieldTakesNone()
    {
        Assert.True(input.Placeholder!.Enabled);
        stage.Hand.Click("Field");
        stage.Hand.Type("a");
        Assert.False(input.Placeholder.Enabled);
        stage.Hand.Key(Key.Backspace);
        Assert.True(input.Placeholder.Enabled);
        input.Interactable = false;
        stage.App.Frames(2);
        stage.Hand.Type("b");
        // Opening the field again does not resume the editing, so "c" is lost as "b" was.
        input.Interactable = true;
        stage.App.Frames(2);
        stage.Hand.Type("c");
        Assert.Equal("", input.Text);
    }

    [Fact]
    public void AHiddenFieldTakesNoKeysAndIsNoLongerEditedWhenItIsBack()
    {
        stage.Hand.Click("Field");
        stage.Hand.Type("a");
        input.Owner.SetActive(false);
        stage.Hand.Type("b");
        input.Owner.SetActive(true);
        stage.Hand.Type("c");
        Assert.Equal(("a", false), (input.Text, input.IsEditing));
        stage.Hand.Click("Field");
        stage.Hand.Type("d");
        // Where the caret lands depends on the place of the click, so the test asks only whether
        // the letter arrived.
        Assert.Contains("d", input.Text);
    }

    [Fact]
    public void TypingContinuesAtTheEndOfATextThatCodeHasSet()
    {
        stage.Hand.Click("Field");
        stage.Hand.Type("5");
        // The caret stood at the end of "5" and moves along to the end of "57". Had it stayed at
        // index 1, the result would be "507".
        input.Text = "57";
        stage.Hand.Type("0");
        Assert.Equal("570", input.Text);
    }

    [Fact]
    public void TabGoesToTheNextFieldAndTheBackKeyEnds()
    {
        var next = stage.Add<Image>("Next", 400, 60).Owner.Add<InputField>();
        // Both fields would otherwise lie in the same place, and the click could meet the wrong
        // one.
        next.Rect!.AnchoredPosition = new Vector2(0, 200);
        stage.Hand.Click("Field");
        stage.Hand.Type("a");
        stage.Hand.Key(Key.Tab);
        stage.Hand.Type("b");
        stage.Hand.Key(Key.Back);
        stage.Hand.Type("lost");
        Assert.Equal(("a", "b", false), (input.Text, next.Text, next.IsEditing));
    }

    [Fact]
    public void AListenerMayRewriteTheTextWithoutHearingOfIt()
    {
        input.IsWhole = true;
        // The leading "0" keeps int.Parse from failing on an empty text: "" becomes 0, and "7" is
        // read from "07".
        input.Changed.Add(text => input.Text = Math.Min(int.Parse("0" + text), 99).ToString());
        stage.Hand.Click("Field");
        stage.Hand.Type("1-2x3");
        Assert.Equal("99", input.Text);
        // The minus inside the number and the letter are dropped, and the typed string arrives as
        // one change, "123". The listener's own change to 99 raises no further event, or "99"
        // would be in the list too.
        Assert.Equal(["123"], heard);

        // Touching a number again selects it, so that typing replaces it.
        stage.Hand.Click(new Vector2(5, 5));
        stage.Hand.Click("Field");
        stage.Hand.Type("7");
        Assert.Equal("7", input.Text);
    }

    [Fact]
    public void CharactersMayBeRefusedAndTheTextHasALimit()
    {
        input.Limit = 5;
        // Returning '\0' refuses a character. The check sees single chars, so an emoji is refused
        // as two surrogates, and refused characters use up nothing of the limit.
        input.Check = (_, _, added) => char.IsSurrogate(added) || char.IsWhiteSpace(added) ? '\0' : char.ToUpperInvariant(added);
        stage.Hand.Click("Field");
        stage.Hand.Type("a 🎉bcdefg");
        Assert.Equal("ABCDE", input.Text);
        input.Text = "by code, too long";
        // Text set by code is cut to five characters as well but does not pass the check: the
        // small letters and the space stay.
        Assert.Equal("by co", input.Text);
    }

    [Fact]
    public void OnlyTheStartOfAVeryLongTextIsPasted()
    {
        stage.App.Get<Device>().Desktop.Clipboard = new string('a', 100_000);
        stage.Hand.Click("Field");
        stage.Hand.Key(Key.Control, Key.V);
        // No limit is set here, and still a paste of 100,000 characters stops at 1000.
        Assert.Equal(1000, input.Text.Length);
    }

    [Fact]
    public void WhatIsSelectedGoesThroughTheClipboard()
    {
        var desktop = stage.App.Get<Device>().Desktop;
        stage.Hand.Click("Field");
        stage.Hand.Type("one two");
        stage.Hand.Key(Key.Control, Key.A);
        stage.Hand.Key(Key.Control, Key.X);
        Assert.Equal(("", "one two"), (input.Text, desktop.Clipboard));
        // A field without lines drops the break when pasting and joins the two words.
        desktop.Clipboard = "three\nfour";
        stage.Hand.Key(Key.Control, Key.V);
        Assert.Equal("threefour", input.Text);
    }

    [Fact]
    public void TheArrowsMoveTheCaretAndLeaveASelectionAtItsSide()
    {
        stage.Hand.Click("Field");
        stage.Hand.Type("abcd");
        // Two steps left put the caret at index 2, so "1" gives "ab1cd". One step right passes the
        // "c", and "2" lands before the "d".
        stage.Hand.Key(Key.Left);
        stage.Hand.Key(Key.Left);
        stage.Hand.Type("1");
        stage.Hand.Key(Key.Right);
        stage.Hand.Type("2");
        Assert.Equal("ab1c2d", input.Text);
        // With everything selected, Left puts the caret before the text, Right and End behind it.
        // The added character must then be inserted; if the selection were still there, it would
        // replace the whole text. The text grows from round to round, so the order of the cases
        // matters.
        foreach (var (key, added, text) in new[] { (Key.Left, "<", "<ab1c2d"), (Key.Right, ">", "<ab1c2d>"), (Key.End, "!", "<ab1c2d>!") })
        {
            stage.Hand.Key(Key.Control, Key.A);
            stage.Hand.Key(key);
            stage.Hand.Type(added);
            Assert.Equal(text, input.Text);
        }

        // At the end of the text Delete has nothing to remove.
        stage.Hand.Key(Key.Delete);
        Assert.Equal("<ab1c2d>!", input.Text);
    }

    [Fact]
    public void CopyingLeavesTheTextAndNothingSelectedLeavesTheClipboard()
    {
        var desktop = stage.App.Get<Device>().Desktop;
        stage.Hand.Click("Field");
        stage.Hand.Type("one");
        stage.Hand.Key(Key.Control, Key.A);
        stage.Hand.Key(Key.Control, Key.C);
        Assert.Equal(("one", "one"), (input.Text, desktop.Clipboard));
        // Home drops the selection, so the copy and the cut that follow have nothing to take and
        // must not empty the clipboard.
        stage.Hand.Key(Key.Home);
        stage.Hand.Key(Key.Control, Key.C);
        stage.Hand.Key(Key.Control, Key.X);
        Assert.Equal(("one", "one"), (input.Text, desktop.Clipboard));
    }

    [Fact]
    public void ATextThatCodeReplacesKeepsTheCaretInsideIt()
    {
        stage.Hand.Click("Field");
        stage.Hand.Type("abcd");
        stage.Hand.Key(Key.Left);
        // The caret is not at the end but at index 3, and it keeps that index in the new text:
        // "wxy", then "3", then "z!".
        input.Text = "wxyz!";
        stage.Hand.Type("3");
        Assert.Equal("wxy3z!", input.Text);
        // The caret at index 4 lies outside the new text and is drawn back to its end, index 1.
        input.Text = "a";
        stage.Hand.Type("b");
        Assert.Equal("ab", input.Text);
    }

    [Fact]
    public void TabLeavesTheFieldOnlyForAnOpenOne()
    {
        var next = stage.Add<Image>("Next", 400, 60).Owner.Add<InputField>();
        (next.Rect!.AnchoredPosition, next.Interactable) = (new Vector2(0, 200), false);
        stage.Hand.Click("Field");
        // The other field is closed, so Tab finds nowhere to go and the editing stays here.
        stage.Hand.Key(Key.Tab);
        stage.Hand.Type("a");
        Assert.Equal(("a", true), (input.Text, input.IsEditing));
    }

    [Fact]
    public void AClosedFieldIsNotEditedWhenItIsTouched()
    {
        input.Interactable = false;
        // The drag runs across nearly the whole field. It must neither select nor start an editing
        // that would show once the field is open again.
        stage.Hand.Drag(new Vector2(165, 640), new Vector2(555, 640), 0.2f);
        input.Interactable = true;
        stage.Hand.Type("a");
        Assert.Equal(("", false), (input.Text, input.IsEditing));
        Assert.Empty(heard);
    }

    [Fact]
    public void ASecondTouchPutsTheCaretIntoANumber()
    {
        input.IsWhole = true;
        stage.Hand.Click("Field");
        stage.Hand.Type("123");
        // The field is already being edited, so this click sets the caret instead of selecting the
        // number. x 165 is just inside the left edge, hence before the "1".
        stage.Hand.Click(new Vector2(165, 640));
        stage.Hand.Type("9");
        Assert.Equal("9123", input.Text);
    }

    [Fact]
    public void ALongTextMovesUpWhenItsEndIsDeleted()
    {
        (input.HasLines, input.Rect!.Size) = (true, new Vector2(400, 100));
        stage.Hand.Click("Field");
        foreach (var line in (string[])["one", "two", "three", "four"])
        {
            // The tab is not taken into the text. The deletions below rely on that: three, three,
            // five and four letters with four breaks make 19 characters, and 12 deletions leave
            // the 7 of "one\ntwo".
            stage.Hand.Type(line + "\t");
            stage.Hand.Key(Key.Enter);
        }

        Assert.DoesNotContain("one", Shown);
        for (var i = 0; i < 12; i++) stage.Hand.Key(Key.Backspace);
        Assert.Equal("one\ntwo", input.Text);
        // With the later lines gone there is room again, and the first line has to come back into
        // view.
        Assert.Equal("onetwo", Shown);
    }

    [Fact]
    public void ALongTextIsShownAroundTheCaret()
    {
        stage.Hand.Click("Field");
        stage.Hand.Type("The quick brown fox jumps over the lazy dog");
        Assert.EndsWith("lazy dog", Shown);
        // The field shows just the part of the text that fits, so the label must not be wider than
        // its own box.
        Assert.True(input.Label!.PreferredWidth <= input.Label.Rect!.Width);
        stage.Hand.Key(Key.Home);
        Assert.StartsWith("The quick", Shown);
        // Enter ends the editing here, and the view must stay where the caret left it.
        stage.Hand.Key(Key.Enter);
        Assert.StartsWith("The quick", Shown);
    }

    [Fact]
    public void TheCaretMovesBetweenLinesThatAreSeenAndThoseThatAreNot()
    {
        input.HasLines = true;
        stage.Hand.Click("Field");
        stage.Hand.Type("one\ntwo");
        stage.Hand.Key(Key.Enter);
        stage.Hand.Type("three");
        // At a height of 60 the field has room for one line and shows the one with the caret.
        Assert.Equal("three", Shown);
        // The neighbouring lines are out of sight here. Up twice leads from the end of "three" to
        // the end of "one", while Down from there leads to the start of "two".
        stage.Hand.Key(Key.Up);
        stage.Hand.Key(Key.Up);
        stage.Hand.Type("!");
        stage.Hand.Key(Key.Down);
        stage.Hand.Type("?");
        Assert.Equal("one!\n?two\nthree", input.Text);
    }

    [Fact]
    public void TheCaretMovesBetweenLinesThatAreAllSeen()
    {
        input.HasLines = true;
        input.Rect!.Size = new Vector2(400, 300);
        stage.Hand.Click("Field");
        stage.Hand.Type("aaaa");
        stage.Hand.Key(Key.Enter);
        stage.Hand.Type("aaaa");
        stage.Hand.Key(Key.Enter);
        stage.Hand.Type("aa");
        // In sight of each other, lines are crossed at about the same horizontal place. From
        // behind "aa" the caret goes up to index 2 of the second line, and after "b" to index 3 of
        // the first. After "c" it comes down to index 4 of "aabaa", which gives "aabada".
        stage.Hand.Key(Key.Up);
        stage.Hand.Type("b");
        stage.Hand.Key(Key.Up);
        stage.Hand.Type("c");
        stage.Hand.Key(Key.Down);
        stage.Hand.Type("d");
        Assert.Equal("aaaca\naabada\naa", input.Text);
    }

    [Fact]
    public void ADragSelectsAndAHeldKeyGoesOnAfterAMoment()
    {
        stage.Hand.Click("Field");
        stage.Hand.Type("abcdefghij");
        // A third of a second is still too short for the key to repeat, so one letter goes. The
        // longer hold below removes four to seven of the remaining nine.
        HoldBackspace(0.35f);
        Assert.Equal("abcdefghi", input.Text);
        HoldBackspace(0.6f);
        Assert.InRange(input.Text.Length, 2, 5);

        var (left, right) = (new Vector2(165, 640), new Vector2(555, 640));
        // The drag goes from the right edge to the left and must select backwards too, so that "x"
        // replaces what is left.
        stage.Hand.Drag(right, left, 0.2f);
        stage.Hand.Type("x");
        Assert.Equal("x", input.Text);
    }

    [Fact]
    public void ACopyIsWrittenInByItself()
    {
        input.Text = "first";
        input.Label!.Outline = new TextOutline { Width = 3 };
        var copy = input.Owner.Copy(input.Owner.Parent).Get<InputField>()!;
        // The copy lies where the first field is, so that one is hidden before the click.
        input.Owner.SetActive(false);
        stage.Hand.Click(copy.Owner);
        stage.Hand.Type("second");
        stage.Hand.Key(Key.Enter);
        Assert.Equal(("first", "firstsecond"), (input.Text, copy.Text));
        Assert.Equal(3, copy.Label!.Outline!.Width);
        Assert.Single(copy.Label.Owner.Children);
    }

    /// <summary>
    /// Holds the key down by feeding raw input and letting the time pass, which makes it repeat.
    /// The pointer stays where the Hand left it, and the last frame lets the release be noticed
    /// before the next input.
    /// </summary>
    private void HoldBackspace(float seconds)
    {
        var state = stage.App.Get<InputState>();
        state.Feed(new RawInput { Pointer = stage.Hand.Position, Keys = default(KeySet).With(Key.Backspace) });
        stage.App.Run(seconds);
        state.Feed(new RawInput { Pointer = stage.Hand.Position });
        stage.App.Frames(1);
    }
}
