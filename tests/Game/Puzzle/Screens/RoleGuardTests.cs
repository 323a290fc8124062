using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>The cards of characters that raise a level's score.</summary>
public sealed class RoleGuardTests : LevelScreenTest
{
    private static readonly ChampionshipsRoleGuard lilian = Guard(CharacterEnum.LILI, 50), alba = Guard(CharacterEnum.ALICE, 75);

    [Fact]
    public void OwnedGuardsAreIntroducedOnceAndTheClocksWaitForThem()
    {
        CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.LILI)!.AvatarUnlockList.Add(CharacterForm.First);
        Assert.Equal(("+5%", 0.5f), Introduce(lilian));
        Assert.Equal(("", 0), Introduce(lilian, alba));

        // After the last of several, the player has time to read.
        CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.ALICE)!.AvatarUnlockList.Add(CharacterForm.First);
        Assert.Equal(("+7.5%", 2), Introduce(lilian, alba));
    }

    /// <param name="rate">What the character adds to the score, in thousandths.</param>
    private static ChampionshipsRoleGuard Guard(CharacterEnum character, int rate) => new() { charId = (int)character, addRate = rate };

    /// <summary>What the cards say, and the half seconds for which the clocks wait.</summary>
    private (string Cards, float Seconds) Introduce(params ChampionshipsRoleGuard[] shown)
    {
        Open(PuzzleName.Christmas, SecondWorldPlay.Instance);
        var guards = Panel.Owner.GetBelow<RoleGuards>(withInactive: true)!;
        guards.Introduce(shown);
        var (cards, seconds) = (new HashSet<string>(), 0f);
        for (var i = 0; i < 100; i++)
        {
            App.Step(0.05f);
            if (!guards.IsAnimating) continue;
            seconds += 0.05f;
            cards.UnionWith(guards.Owner.Children.Where(card => card.IsActive).Select(card => card.GetBelow<Text>()!.Text));
        }

        return (string.Join(' ', cards), MathF.Round(seconds * 2) / 2);
    }
}
