using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Lets the player write a text. What it needs to show it, it makes itself if the template brings none.</summary>
public sealed partial class InputField : Control, ISelect, IDeselect, IUpdateSelected, IDrag
{
    private readonly TextEditor editor = new();
    private bool isRaising;
    private int beganAt;

    /// <summary>Raised after every change. A listener may put another text in its place; that is not reported again.</summary>
    public Signal<string> Changed { get; } = new();

    /// <summary>Raised when the player is done: with the Enter key, or by touching something else.</summary>
    public Signal<string> Ended { get; } = new();

    public string Text
    {
        get => editor.Text;
        set
        {
            value ??= "";
            if (value.Length > Limit) value = value[..Limit];
            if (value == Text) return;
            editor.Replace(value);
            Report();
        }
    }

    /// <summary>The most characters that the text may have. Showing a much longer one would stop the game for seconds.</summary>
    public int Limit { get; set; } = 1000;

    /// <summary>Takes digits only.</summary>
    public bool IsWhole { get; set; }

    /// <summary>Takes several lines; the Enter key begins a new one.</summary>
    public bool HasLines { get; set; }

    /// <summary>Validates each typed character, given the text and the caret index; returns the one to insert, or '\0' for none.</summary>
    public Func<string, int, char, char>? Check { get; set; }

    /// <summary>Shows the text.</summary>
    public Text? Label { get; set; }

    /// <summary>Seen while the field is empty.</summary>
    public Text? Placeholder { get; set; }

    /// <summary>True while the player writes here.</summary>
    public bool IsEditing { get; private set; }

    private static Focus Focus => App.Current.Get<Focus>();

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (!IsEditing) Begin();
        // A number is mostly replaced as a whole, so the touch that begins leaves it selected.
        if (!IsWhole || beganAt != App.Current.Clock.Frame) MoveCaret(e.Position, selects: false);
    }

    public void OnDrag(PointerEvent e)
    {
        if (IsEditing) MoveCaret(e.Position, selects: true);
    }

    void ISelect.OnSelect(PointerEvent e) => Begin();

    void IDeselect.OnDeselect(PointerEvent e) => End();

    void IUpdateSelected.OnUpdateSelected(PointerEvent e)
    {
        if (!IsEditing) return;
        if (!IsUsable) Focus.Give(null);
        else ReadKeys();
        Show();
    }

    protected internal override void OnCreated() => MakeParts();

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Show();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        IsEditing = false;
    }

    private void Begin()
    {
        if (!IsUsable) return;
        IsEditing = true;
        beganAt = App.Current.Clock.Frame;
        editor.SelectAll();
        Show();
    }

    private void End()
    {
        if (!IsEditing) return;
        IsEditing = false;
        editor.MoveTo(editor.Caret);
        Show();
        Ended.Raise(Text);
    }

    private void Report()
    {
        Show();
        if (isRaising || !Owner.IsPlaced) return;
        isRaising = true;
        try
        {
            Changed.Raise(Text);
        }
        finally
        {
            isRaising = false;
        }
    }

    private void MoveCaret(Vector2 screenPoint, bool selects)
    {
        if (Label == null || !Label!.Rect!.TryScreenToLocal(screenPoint, out var point)) return;
        editor.MoveTo(firstShown + Label.IndexAt(point), selects);
        Show();
    }
}
