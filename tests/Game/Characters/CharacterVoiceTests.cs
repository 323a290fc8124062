/*
 * Follows the voice and the mouth of a character during the reveal that a free character brings.
 * The mouth's vertical scale shows its state: 1 is shut, and above 1.1 counts as speaking.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Tests.Characters;

public sealed class CharacterVoiceTests : CharacterTest
{
    [Fact]
    public void ACharacterIsSilentWhileTheSoundsAreSwitchedOff()
    {
        // The sounds go off before the reveal, so the model appears with them already switched
        // off.
        GameManager.Instance!.SoundManager!.SetSoundEffectStatus(false);
        Characters.RequestFreeCharacterOrPiece((int)CharacterEnum.LILI);
        WaitFor(GameState.CharactorGetTipsPanel);
        Game.App.Run(1);
        var model = Game.App.World.FindComponent<CharacterAudioController>()!.Owner;
        Assert.True(model.IsActive);
        // Inactive objects are included, so a source that is enabled later is checked as well.
        Assert.All(model.GetAllBelow<AudioSource>(withInactive: true), source => Assert.True(source.IsMuted));
        Assert.Equal(1, Shown("Mouth")!.LocalScale.Y);
    }

    [Fact]
    public void ACharacterWhoIsInterruptedShutsItsMouthUntilItSpeaksAgain()
    {
        Characters.RequestFreeCharacterOrPiece((int)CharacterEnum.LILI);
        WaitFor(GameState.CharactorGetTipsPanel);
        var (voice, mouth) = (Game.App.World.FindComponent<CharacterAudioController>()!, Shown("Mouth")!);
        // Speech must have begun, or stopping it would prove nothing.
        Game.App.RunUntil(() => mouth.LocalScale.Y > 1.1f);
        voice.Stop();
        Game.App.Run(0.5f);
        Assert.Equal((1, false), (mouth.LocalScale.Y, voice.AudioSource!.IsPlaying));

        voice.Play(new(voice.AudioSourceDataList[0].AudioConfigList[0].Id, DelayTime: 0));
        Game.App.RunUntil(() => mouth.LocalScale.Y > 1.1f);
    }
}
