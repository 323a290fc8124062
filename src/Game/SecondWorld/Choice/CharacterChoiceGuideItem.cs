/*
 * Fills one row of the guide from a RecommendRoleData and reports the character's id through the
 * callback when it is tapped; where the tap leads is up to the caller of Show.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;

namespace Brenvale.Game.SecondWorld;

/// <summary>A character that would help in a level: one to get, or one of the player's to make stronger.</summary>
public sealed class CharacterChoiceGuideItem : Component
{
    public CharacterPortrait Picture = null!;
    public TagController Property = null!;
    public Text CharacterName = null!;
    public SceneObject Progress = null!;
    public Image Fill = null!;
    public Text CharacterScoreTextName = null!;
    public SceneObject GetBtnObj = null!;
    public SceneObject UpBtnObj = null!;
    public Color Good;
    public Color Bad;

    private int character;
    private Action<int>? onTap;

    public void Show(RecommendRoleData role, Action<int> onTap)
    {
        (character, this.onTap) = (role.Character, onTap);
        // The id and callback are already stored, so with an unknown id the row keeps its former
        // look while a tap reports the new id.
        if (CharacterDataManager.Instance.GetCharacterDataById(character) is not { } data) return;
        Picture.Show(role.IsOwned ? CharacterPictures.Header(data, data.CharacterLevel) : CharacterPictures.Header(data));
        Property.SetData(data.SpecialId);
        CharacterName.Text = data.GetName();
        Progress.SetActive(role is { IsOwned: true, Recommended: > 0 });
        CharacterScoreTextName.Text = Texts.Progress(role.Score, role.Recommended);
        CharacterScoreTextName.Color = role.Score >= role.Recommended ? Good : Bad;
        // A recommendation of 0 counts as reached by any score from 0 up, which keeps zero out of
        // the divisor. 300 of 400 fills 0.75, 450 of 400 fills 1.
        Fill.FillAmount = role.Score >= role.Recommended ? 1 : (float)role.Score / role.Recommended;
        GetBtnObj.SetActive(!role.IsOwned);
        UpBtnObj.SetActive(role.IsOwned);
    }

    private void OnGo() => onTap?.Invoke(character);
}
