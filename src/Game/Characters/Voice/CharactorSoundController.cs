using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>For models with spoken lines: picks the animation clip of the player's language, or a silent one on other screens.</summary>
public sealed class CharactorSoundController : StateBehaviour
{
    private const string ReplacedClip = "JN";

    public AnimationClip DefaultAnimationClip = new();

    /// <summary>For English and all other languages, for Chinese, and for Japanese.</summary>
    public List<AnimationClip> AnimationClips = [];

    public override void OnEnter(Animator animator)
    {
        foreach (var voice in CharacterModel.VoicesOf(animator.Owner)) voice.Get<AudioSource>()?.Volume = CharacterModel.IsSoundOn ? 1 : 0;

        var slot = LanguageManager.Instance.currentLanguageType switch
        {
            LanguageType.Japanese => 2,
            LanguageType.ChineseSimplified or LanguageType.ChineseTraditional => 1,
            _ => 0,
        };
        var spoken = CharactorAudioController.IsVoiceScreen ? AnimationClips.ElementAtOrDefault(slot) : null;
        animator.ReplaceClip(ReplacedClip, spoken ?? DefaultAnimationClip);
    }

    public override void OnExit(Animator animator) => CharacterModel.SetVoicesActive(animator.Owner, false);
}
