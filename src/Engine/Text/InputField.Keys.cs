/*
 * Turns the keys of a frame into edits, caret moves and changes of focus. ReadKeys takes typed
 * text first, then commands or caret moves, then erasing and at last leaving the field. Typing,
 * pasting and erasing all end in TellChange, which plays the sound and reports only if the text
 * differs. Held keys repeat through IsHit, whose state is shared by all keys.
 */
using System.Numerics;
using System.Text;

namespace Brenvale.Engine;

/// <summary>What the keys do in an input field.</summary>
public sealed partial class InputField
{
    private const float FirstRepeat = 0.4f;
    private const float NextRepeat = 0.04f;
    private Key heldKey;
    private float repeatsAt;

    private void ReadKeys()
    {
        var input = InputState.Current;
        if (input.Typed.Length > 0) Type(input.Typed);
        if (input.IsKeyHeld(Key.Control)) ReadCommands();
        else ReadMoves(input.IsKeyHeld(Key.Shift));
        if (IsHit(Key.Backspace)) Erase(isForward: false);
        if (IsHit(Key.Delete)) Erase(isForward: true);
        if (input.IsKeyDown(Key.Enter) && HasLines) Type("\n");
        else if (input.IsKeyDown(Key.Enter) || input.IsKeyDown(Key.Back)) Focus.Give(null);
        else if (input.IsKeyDown(Key.Tab)) GoToNext();
    }

    private void GoToNext()
    {
        var fields = Rect!.Canvas!.Owner.GetAllBelow<InputField>();
        var next = fields[(fields.IndexOf(this) + 1) % fields.Count];
        if (next.IsUsable) Focus.Give(next.Owner);
    }

    private void ReadMoves(bool selects)
    {
        // Without Shift, Left and Right collapse a selection to its start or end instead of
        // stepping from the caret.
        if (IsHit(Key.Left)) editor.MoveTo(selects || editor.Start == editor.End ? editor.Before(editor.Caret) : editor.Start, selects);
        if (IsHit(Key.Right)) editor.MoveTo(selects || editor.Start == editor.End ? editor.After(editor.Caret) : editor.End, selects);
        if (IsHit(Key.Home)) editor.MoveTo(0, selects);
        if (IsHit(Key.End)) editor.MoveTo(Text.Length, selects);
        if (HasLines && IsHit(Key.Up)) MoveByLine(1, selects);
        if (HasLines && IsHit(Key.Down)) MoveByLine(-1, selects);
    }

    private void MoveByLine(int lines, bool selects)
    {
        var here = Label!.CaretAt(editor.Caret - firstShown);
        var next = Label.IndexAt(here.Centre + new Vector2(0, lines * here.Height));
        // Landing at the same height means that no shown line lies that way, so the caret goes one
        // place beyond the shown part; with firstShown at 0, Up asks MoveTo for -1.
        if (Label.CaretAt(next).Min.Y != here.Min.Y) editor.MoveTo(firstShown + next, selects);
        else editor.MoveTo(lines > 0 ? firstShown - 1 : firstShown + Label.Text.Length + 1, selects);
    }

    private void ReadCommands()
    {
        var desktop = App.Current.Get<Device>().Desktop;
        if (IsHit(Key.A)) editor.SelectAll();
        // The clipboard is filled before the erasing below takes the selection away.
        if ((IsHit(Key.C) || IsHit(Key.X)) && editor.Selected.Length > 0) desktop.Clipboard = editor.Selected;
        if (IsHit(Key.X) && editor.Selected.Length > 0) Erase(isForward: true);
        if (IsHit(Key.V)) Type(desktop.Clipboard);
    }

    private void Erase(bool isForward)
    {
        var before = Text;
        editor.Erase(isForward);
        TellChange(before);
    }

    private void Type(string typed)
    {
        var before = Text;
        // Removing the selection first makes room within Limit and lets Check see the text without
        // it.
        if (editor.Selected.Length > 0) editor.Insert("");
        foreach (var rune in typed.EnumerateRunes()) TypeOne(rune.ToString());
        TellChange(before);
    }

    private void TellChange(string before)
    {
        if (Text == before) return;
        PlaySound();
        Report();
    }

    private void TypeOne(string character)
    {
        if (Text.Length + character.Length > Limit) return;
        var accepted = new StringBuilder();
        // One refused unit drops its whole character, but later characters of a paste are still
        // tried: "1a2" adds "12" when IsWhole is set and there is no Check.
        foreach (var unit in character)
        {
            if (char.IsControl(unit) && !(unit == '\n' && HasLines)) return;
            if (IsWhole && !char.IsAsciiDigit(unit)) return;
            var checkedUnit = Check?.Invoke(Text, editor.Caret, unit) ?? unit;
            if (checkedUnit == '\0') return;
            accepted.Append(checkedUnit);
        }

        editor.Insert(accepted.ToString());
    }

    /// <summary>True when a key goes down, and again and again while it is held.</summary>
    private bool IsHit(Key key)
    {
        var (input, now) = (InputState.Current, App.Current.Clock.RealTime);
        if (input.IsKeyDown(key))
        {
            (heldKey, repeatsAt) = (key, now + FirstRepeat);
            return true;
        }

        if (heldKey != key || !input.IsKeyHeld(key) || now < repeatsAt) return false;
        // The next repeat counts from now, so a slow frame gives one hit, and asking again in the
        // same frame gives none.
        repeatsAt = now + NextRepeat;
        return true;
    }
}
