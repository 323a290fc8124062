/*
 * Rebuilds one podium step on every call of Show: the place sign is filled first, and then, if
 * somebody has the place, the character and possibly a pet are loaded as children of Stand.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Pets;

namespace Brenvale.Game.Tower;

/// <summary>One step of the podium, with the figure of the player who stands there.</summary>
public sealed class RankPodium : Component
{
    private static readonly Vector3 place = new(0, 0, -450);
    private static readonly Vector3 petPlace = new(-60, 0, -450);

    /// <summary>Holds the models.</summary>
    public SceneObject Stand = null!;

    /// <summary>Stands there while nobody has this place.</summary>
    public SceneObject Free = null!;

    public float FigureSize = 240;

    public void Show(RankedPlayer? player)
    {
        Free.SetActive(player is null);
        // New figures are added to the same parent, so without this a second Show would leave the
        // old ones standing beside them.
        foreach (var old in Stand.Children) old.Destroy();
        // The sign shows Score, so a player with a Time gets it copied there; an empty Time leaves
        // the score.
        Get<RankPlace>()!.Show(player switch
        {
            null => new("", 0, "", default, default),
            { Time: "" } => player,
            _ => player with { Score = player.Time },
        });
        if (player is null) return;

        var (scale, turn) = (new Vector3(FigureSize), Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI));
        CharacterLoadManager.Instance.LoadCharacterAndInstantiate(
            player.Character, player.Form, Stand, null, player.IsOwn, place, turn, scale);
        if (player.Pet != PetEnum.None && !player.IsOwn)
            PetLoadManager.Instance.LoadPetAndInstantiate(player.Pet, new(petPlace, turn, scale), Stand, "UI", null);
    }
}
