/*
 * Draws one guard with its bonus and lock, and hands that guard back to its owner on a tap.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>A guard character with its bonus; without colours while the player lacks it.</summary>
public sealed class ChampionshipGuard : Component
{
    private Action? onTap;

    public RewardPicture Picture = null!;
    public Text BonusText = null!;
    public SceneObject Lock = null!;

    public void Show(ChampionshipsRoleGuard guard, Action<ChampionshipsRoleGuard> tapped)
    {
        onTap = () => tapped(guard);
        var character = CharacterDataManager.Instance.GetCharacterDataById(guard.charId);
        // An unknown character gives null here, which is not true, so it counts as locked.
        Lock.SetActive(character?.IsUnlocked() != true);
        BonusText.Text = $"+{ChampionshipsManager.Percent(guard.addRate)}";
        // Bonus and lock are already set; only the portrait needs character data.
        if (character is null) return;

        var portrait = CharacterPictures.Header(character);
        Picture.ShowBundle(portrait, portrait);
    }

    private void OnClick() => onTap?.Invoke();
}
