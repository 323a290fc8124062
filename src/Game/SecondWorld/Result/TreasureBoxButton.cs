/*
 * Shows one treasure box by its state and type. Show sets every part from its two arguments and
 * remembers neither, so a change of state appears only after another call. PictureOf also serves
 * the reward panel, which keeps the sprites of both alike.
 */
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>The treasure box of a level: grey until three stars win it, then waiting, then open.</summary>
public sealed class TreasureBoxButton : Component
{
    public Image Picture = null!;
    public SceneObject Glow = null!;
    public Text Hint = null!;
    public Button Press = null!;

    public void Show(TreasureBoxState state, TreasureBoxType type)
    {
        var isReady = state == TreasureBoxState.Ready;
        Picture.Sprite = PictureOf(type, isOpen: state == TreasureBoxState.Taken);
        // Only the alpha changes, so the picture keeps its tint.
        Picture.Color = Picture.Color with { A = state == TreasureBoxState.Unearned ? 0.45f : 1 };
        Glow.SetActive(isReady);
        Press.Interactable = isReady;
        Hint.Text = Texts.Get(state switch
        {
            TreasureBoxState.Ready => TextId.BoxTapToOpen,
            TreasureBoxState.Taken => TextId.BoxTaken,
            _ => TextId.BoxForThreeStars,
        });
    }

    /// <summary>
    /// A type other than gold and purple gets the blue box, unknown values included.
    /// </summary>
    internal static Sprite? PictureOf(TreasureBoxType type, bool isOpen) => Resources.Load<Sprite>(type switch
    {
        TreasureBoxType.Gold => isOpen ? "scored/box_gold_open" : "scored/box_gold",
        TreasureBoxType.Purple => isOpen ? "scored/box_purple_open" : "scored/box_purple",
        _ => isOpen ? "scored/box_blue_open" : "scored/box_blue",
    });
}
