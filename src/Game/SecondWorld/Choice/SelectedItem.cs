/*
 * Fills one slot from a character or from null, and keeps the id and callback of the latest Show
 * for the tap. Until Show has run, a tap does nothing.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;

namespace Brenvale.Game.SecondWorld;

/// <summary>One place for a chosen character. A tap on the character sends it back.</summary>
public sealed class SelectedItem : Component
{
    public SceneObject LockImg = null!;
    public SceneObject Empty = null!;
    public CharacterPortrait Picture = null!;
    public Text ScoreText = null!;
    public Button ItemBtn = null!;

    private int character;
    private Action<int>? onTap;

    public void Show(CharacterData? chosen, bool isOpen, Action<int> onTap)
    {
        // Compared before the next line overwrites the id, so showing the same character again
        // does not restart its tween.
        var isNew = chosen is not null && chosen.Id != character;
        (character, this.onTap) = (chosen?.Id ?? 0, onTap);
        LockImg.SetActive(!isOpen);
        Empty.SetActive(isOpen && chosen is null);
        Picture.Owner.SetActive(chosen is not null);
        ItemBtn.Interactable = chosen is not null;
        // Rounded up before it is written: a score of 10.2 is shown as 11.
        ScoreText.Text = chosen is null ? "" : Texts.Number(MathF.Ceiling(SecondWorldManager.Instance.GetCharacterTotalScore(chosen.Id)));
        if (chosen is null) return;

        Picture.Show(CharacterPictures.FullBody(chosen, chosen.CharacterLevel));
        if (isNew) Picture.Owner.Get<Tween>().OrNone()?.Restart();
    }

    public void OnSelectedBtnClick() => onTap?.Invoke(character);
}
