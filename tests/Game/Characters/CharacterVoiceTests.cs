using Brenvale.Engine;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Tests.Characters;

public sealed class CharacterVoiceTests : CharacterTest
{
    [Fact]
    public void ACharacterIsSilentWhileTheSoundsAreSwitchedOff()
    {
        GameManager.Instance!.SoundManager!.SetSoundEffectStatus(false);
        Characters.RequestFreeCharacterOrPiece((int)CharacterEnum.LILI);
        WaitFor(GameState.CharactorGetTipsPanel);
        Game.App.Run(1);
        var model = Game.App.World.FindComponent<CharacterAudioController>()!.Owner;
        Assert.True(model.IsActive);
        Assert.All(model.GetAllBelow<AudioSource>(withInactive: true), source => Assert.True(source.IsMuted));
        Assert.Equal(1, Shown("Mouth")!.LocalScale.Y);
    }
}
