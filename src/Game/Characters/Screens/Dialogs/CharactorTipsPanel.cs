/*
 * Puts the string given to Init on screen, leaving the text as it was for any other or empty
 * input, and raises TipClosed after closing on a tap.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>Shows a text until the player taps anywhere.</summary>
public sealed class CharactorTipsPanel : CharacterDialog
{
    public Text TipsText = null!;

    protected override GameState State => GameState.CharactorTipsPanel;

    public override void Init(object? data)
    {
        if (data is string { Length: > 0 } tip) TipsText.Text = LanguageManager.WithLines(tip);
    }

    public void OnBgClickCallBack()
    {
        Close();
        Characters.TipClosed.Raise();
    }
}
