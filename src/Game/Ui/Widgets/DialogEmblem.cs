using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>The round picture on the upper edge of a dialog, which fits the text that the dialog shows.</summary>
public sealed class DialogEmblem : Component
{
    private const float TitleHeight = 62;

    public Image Ground = null!;
    public Image EmblemIcon = null!;
    public List<EmblemLook> looks = [];
    public string sound = "";

    /// <param name="picture">The caller's own picture, if it has one.</param>
    public void Show(string text, Sprite? picture = null)
    {
        if (EmblemTable.Of(text) is { } name && looks.Find(look => look.name == name) is { } look)
        {
            (EmblemIcon.Sprite, Ground.Color) = (look.icon, look.color);
            if (look.sound != "") sound = look.sound;
        }

        if (picture is not null) EmblemIcon.Sprite = picture;
    }

    public void MoveAboveTitle() => Get<UiRect>()!.AnchoredPosition += new Vector2(0, TitleHeight);

    protected override void OnStart() => GameManager.Instance.OrNone()?.soundManager.OrNone()?.PlaySound(sound);
}
