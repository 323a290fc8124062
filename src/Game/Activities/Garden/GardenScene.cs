/*
 * Draws the garden from the last data it was given. Show keeps that data and sets the background,
 * planter, flower sprites and keeper. ShowGrowth then decides plant by plant what blooms, and a
 * timer repeats it every half second, so that growth goes on between two calls of Show. The plants
 * bloom in the order in which OnCreated found them.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Garden;

/// <summary>The windowsill or the greenhouse, with the flowers as far as they have grown and the character that tends them.</summary>
public sealed class GardenScene : Component
{
    private const int GuideRun = 1;
    private const float GuideRunSeconds = 8;
    private const int RunMinutes = 60;

    public SceneObject Morning = null!;
    public SceneObject Evening = null!;
    public SceneObject Bed = null!;
    public Image Planter = null!;
    public SceneObject KeeperPlace = null!;
    public SceneObject Nobody = null!;
    public Sprite? GardenPlanter;
    public Sprite? GreenhousePlanter;

    private GardenPlant[] plants = [];
    private CivilizationTreeGlobalData? shown;
    private (int Character, int Form) keeper;
    private int pickedMinutes;

    private static CivilizationTreeManager Garden => CivilizationTreeManager.Instance;

    /// <summary>The minutes of the run that are over, of <see cref="RunMinutes"/>. The guide's run only looks like an hour.</summary>
    private int GrownMinutes
    {
        get
        {
            // The guide's 8 seconds are stretched to an hour by 60 * 60 / 8 = 450. With 3 seconds
            // left, 0.05 minutes * 450 = 22.5 is rounded up to 23, so 37 minutes count as grown.
            var scale = shown!.isGuide == GuideRun ? RunMinutes * 60 / GuideRunSeconds : 1;
            return shown.civilizationTreeStateType == CTreeStateType.OnHookFinish
                ? RunMinutes
                : Math.Clamp(RunMinutes - (int)Math.Ceiling(Garden.StateEnd.Left.TotalMinutes * scale), 0, RunMinutes);
        }
    }

    public void Show(CivilizationTreeGlobalData data)
    {
        shown = data;
        var isGreenhouse = Garden.IsGreenhouse;
        Morning.SetActive(!isGreenhouse);
        Evening.SetActive(isGreenhouse);
        Planter.Sprite = isGreenhouse ? GreenhousePlanter : GardenPlanter;
        // Minutes that have grown but are no longer in existTime were picked: 40 grown with an
        // existTime of 25 gives 15, and plants due up to minute 15 stay green. It is worked out
        // only here, while existTime is fresh, and not by the timer.
        pickedMinutes = Math.Max(0, GrownMinutes - data.existTime);
        foreach (var plant in plants) plant.Flower.Sprite = Garden.GetFlowerSprite(data.civilizationTreeType);
        ShowKeeper(data.isGuide == GuideRun ? ((int)CharacterEnum.LILI, 1) : (data.characterId, data.characterSubLevel));
        ShowGrowth();
    }

    protected override void OnCreated()
    {
        plants = [.. Owner.GetAllBelow<GardenPlant>(true)];
        // The timer may run before the first Show; ShowGrowth then returns, as there is no data
        // yet.
        CallLater(ShowGrowth, 0, every: 0.5f);
    }

    /// <summary>Each plant blooms for its share of the hour, and is green again once that has been picked.</summary>
    private void ShowGrowth()
    {
        if (shown is null) return;

        var isGrowing = shown.civilizationTreeStateType is CTreeStateType.OnHook or CTreeStateType.OnHookFinish;
        for (var i = 0; i < plants.Length; i++)
        {
            // With 12 plants the first is due at minute 5 and the last at 60. Multiplying before
            // the integer division keeps them spread over the whole hour.
            var minute = RunMinutes * (i + 1) / plants.Length;
            plants[i].Show(isGrowing && minute <= GrownMinutes && minute > pickedMinutes);
        }
    }

    private void ShowKeeper((int Character, int Form) next)
    {
        Nobody.SetActive(next.Character < 1);
        // The same character in the same form keeps its model, so repeated calls of Show do not
        // load it again.
        if (keeper == next) return;

        keeper = next;
        foreach (var model in KeeperPlace.Children.ToList()) model.Destroy();
        if (next.Character < 1) return;

        var form = next.Form > 1 ? CharacterForm.Second : CharacterForm.First;
        CharacterLoadManager.Instance.LoadCharacterAndInstantiate(
            (CharacterEnum)next.Character, form, KeeperPlace, (model, character) =>
            {
                // The model can arrive after the keeper has changed; one of another character is
                // then removed, so that two do not stand there.
                if (keeper.Character != (int)character) model.Destroy();
            }, true, Vector3.Zero, Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI), new Vector3(350));
    }
}
