using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Activities.Mystery;

/// <summary>A character who may be sent on a task.</summary>
public sealed class MysteryCharacterItem : Component
{
    private Action<int>? onTap;
    private int character;

    public SceneObject Obstacle = null!;
    public Text ObstacleText = null!;
    public Text AddedText = null!;

    /// <param name="obstacle">The text that says why the character can't go; 0 for one who can.</param>
    /// <param name="added">What the character would add to the reward; 0 hides it.</param>
    public void Show(CharacterData data, bool isChosen, int obstacle, int added, Action<int> tapped)
    {
        (character, onTap) = (data.Id, tapped);
        var state = (isChosen ? CharacterCardState.Chosen : 0) | (obstacle > 0 ? CharacterCardState.Blocked : 0);
        Get<CharacterItem>()!.Show(data, state, tapped);
        Obstacle.SetActive(obstacle > 0);
        if (obstacle > 0) ObstacleText.Text = Texts.Get(obstacle);
        AddedText.Owner.SetActive(added > 0);
        AddedText.Text = $"+{added}";
    }

    private void OnTap() => onTap?.Invoke(character);
}
