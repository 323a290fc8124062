using Brenvale.Engine;

namespace Brenvale.Game.Tests.Records;

/// <summary>A button in a row of a list.</summary>
internal sealed class RowButton
{
    private const int PlaceStep = 20;

    private readonly SceneObject button, row;

    private RowButton(SceneObject button, SceneObject row) => (this.button, this.row) = (button, row);

    /// <summary>Which of its graphics show, and its picture. What else is in the row often tells of other players.</summary>
    public string Look => string.Join(' ', button.GetAllBelow<Graphic>().Where(graphic => graphic.IsRunning)
        .Select(graphic => graphic.Owner.Name).Distinct().Append(button.Get<Image>()?.Sprite.OrNone()?.Name));

    /// <summary>Where it is in the list, however that is moved.</summary>
    public string Place
    {
        get
        {
            var place = (button.Rect!.ScreenArea.Centre - row.Parent!.Rect!.ScreenArea.Min) / PlaceStep;
            return $"{MathF.Round(place.X)} {MathF.Round(place.Y)}";
        }
    }

    /// <summary>Null when the button is in no list.</summary>
    public static RowButton? Of(SceneObject button)
    {
        if (button.GetAbove<ScrollView>()?.Content?.Owner is not { } content || !button.IsBelow(content)) return null;
        var row = button;
        while (row.Parent != content) row = row.Parent!;
        return new(button, row);
    }
}
