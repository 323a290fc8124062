using Brenvale.Game.Characters;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>Where the points of a finished model come from. The parts add up to its score.</summary>
/// <param name="Model">The model and the garden.</param>
/// <param name="Sign">The favoured star sign.</param>
/// <param name="Play">How quickly it was built.</param>
public sealed record ChampionshipScore(int Model, int Character, int Sign, int Guard, int Props, int Play)
{
    private const float Thousandths = 1000;

    public static ChampionshipScore Of(ChampionshipsChallengeLevelFinishData result)
    {
        var (play, world, manager) = (SecondWorldPuzzleManager.Instance, SecondWorldManager.Instance, ChampionshipsManager.Instance);
        var (character, pieces) = (world.GetFirstCharacterId(), play.CurLevelTotalPieceCount);
        var share = pieces * PlacementScore.Share;
        var (guards, sign) = (manager.GetCharacterGuardAdd() / Thousandths, SignBonus(character) / Thousandths);
        var plain = SecondWorldPuzzleManager.GetBaseScore() / (1 + guards + sign) * pieces;
        var own = world.GetChampionshipsCharacterScore(character) * share;

        var parts = new ChampionshipScore(
            RoundUp(plain - own), RoundUp(own), RoundUp(sign * plain), RoundUp(guards * plain), play.GetPropItemScore(), 0);
        var others = parts.Model + parts.Sign + parts.Guard + parts.Props;
        var left = Math.Max(result.score, 0) - others - parts.Character;

        // After slow building the character is told to have earned less.
        return left < 0 ? parts with { Character = Math.Max(result.score - others, 0) } : parts with { Play = left };
    }

    private static int SignBonus(int character)
    {
        var sign = CharacterDataManager.Instance.GetCharacterDataById(character)?.CharacterConstellation;
        return ChampionshipsManager.Instance.Data is { } data && (int?)sign == data.astrologyAddIndex ? data.astrologyAdd : 0;
    }

    private static int RoundUp(float points) => (int)MathF.Ceiling(points);
}
