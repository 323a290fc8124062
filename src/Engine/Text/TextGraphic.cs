namespace Brenvale.Engine;

/// <summary>What texts on the screen and texts in the scene have in common: settings, measures and drawing.</summary>
public abstract partial class TextGraphic : Graphic, IPreferredSize
{
    /// <summary>May hold tags: &lt;b&gt;, &lt;i&gt;, &lt;size=30&gt;, &lt;color=#RRGGBB&gt;, &lt;a href=address/&gt;. Never null.</summary>
    public string Text
    {
        get;
        set
        {
            Reshape(ref field, value ?? "");
            TakeLinks();
        }
    } = "";

    /// <summary>A family of the font list.</summary>
    public string Font
    {
        get;
        set => Reshape(ref field, value);
    } = FontBook.Body;

    public FontStyle FontStyle
    {
        get;
        set => Reshape(ref field, value);
    }

    /// <summary>False shows tags as they are typed.</summary>
    public bool HasTags
    {
        get;
        set => Reshape(ref field, value);
    } = true;

    /// <summary>In canvas units.</summary>
    public float FontSize
    {
        get;
        set => Rearrange(ref field, value);
    } = 28;

    /// <summary>1 sets lines as close as the font wants them.</summary>
    public float LineSpacing
    {
        get;
        set => Rearrange(ref field, value);
    } = 1;

    /// <summary>Uses the largest size at which the text fits its box, instead of the font size.</summary>
    public bool BestFit
    {
        get;
        set => Rearrange(ref field, value);
    }

    public float SmallestSize
    {
        get;
        set => Rearrange(ref field, value);
    } = 16;

    public float LargestSize
    {
        get;
        set => Rearrange(ref field, value);
    } = 40;

    /// <summary>False lets long lines run out of the box.</summary>
    public bool Wraps
    {
        get;
        set => Rearrange(ref field, value);
    } = true;

    public Alignment Alignment
    {
        get;
        set => Rearrange(ref field, value);
    } = Alignment.Centre;

    /// <summary>The lines are about equally long. Those of a centred text always are.</summary>
    public bool IsBalanced
    {
        get;
        set => Rearrange(ref field, value);
    }

    /// <summary>An edge and a shadow; null for none.</summary>
    public TextOutline? Outline
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Replaces the outline's colour while the control around the text is disabled.</summary>
    internal Color? DisabledEdge
    {
        get;
        set => Change(ref field, value);
    }

    private void Reshape<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        shaped = null;
        Rearrange(ref field, value);
    }

    private void Rearrange<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        fitted = null;
        MarkDirty();
        Rect?.InvalidateLayout();
    }
}
