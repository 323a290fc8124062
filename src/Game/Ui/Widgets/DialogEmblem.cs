using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>The round picture on the upper edge of a dialog, which fits the text that the dialog shows.</summary>
public sealed class DialogEmblem : Component
{
    private const float TitleHeight = 62;

    public Image Ground = null!;
    public Image EmblemIcon = null!;
    public List<EmblemLook> Looks = [];
    public string Sound = "";

    /// <param name="picture">The caller's own picture, if it has one.</param>
    public void Show(string text, Sprite? picture = null)
    {
        if (EmblemTable.Of(text) is { } name && Looks.Find(look => look.Name == name) is { } look)
        {
            (EmblemIcon.Sprite, Ground.Color) = (look.Icon, look.Color);
            if (look.Sound != "") Sound = look.Sound;
        }

        if (picture is not null) EmblemIcon.Sprite = picture;
    }

    public void MoveAboveTitle() => Get<UiRect>()!.AnchoredPosition += new Vector2(0, TitleHeight);

    protected override void OnStart() => GameManager.Instance.OrNone()?.SoundManager.OrNone()?.PlaySound(Sound);
}
