/*
 * Plays one throw of a dice whose result is already in Data. OnStart runs the routine Throw, which
 * tumbles the dice, sets it down on the rolled face, lets it rest and closes the panel. Sides
 * chooses the red or the plain faces by what the roll cost, and must not be empty.
 */
using System.Collections;
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.AdventureBoard;

/// <summary>Throws a dice that comes to rest on the rolled face, and closes by itself.</summary>
internal sealed class AdventureDiceAni : DrawPanel<ShownRoll>
{
    private const int Tumbles = 11;
    private const float FirstTumble = 0.05f, SlowerEachTime = 1.16f;
    private const float Height = 260, TurnEachTumble = 90;
    private const float RestSeconds = 0.6f;

    public Image Dice = null!;
    public SceneObject Shadow = null!;
    public List<Sprite> Faces = [];
    public List<Sprite> RedFaces = [];

    private List<Sprite> Sides => Data.Roll.costType == AdventureRollCost.RedDice ? RedFaces : Faces;

    protected override void OnStart()
    {
        HomeUi.PlaySound("dice");
        StartRoutine(Throw());
    }

    protected override void OnClosedByPlayer() => Data.OnShown();

    /// <summary>Each tumble shows another face and takes longer; the dice bounces ever lower meanwhile.</summary>
    private IEnumerator Throw()
    {
        var (place, seconds) = (Dice.Owner.LocalPosition, FirstTumble);
        for (var i = 0; i < Tumbles; i++)
        {
            var left = 1 - i / (float)Tumbles;
            // With six faces and a 3 rolled, the indexes run 3, 2, 1, 0, 5, so no face follows
            // itself.
            Dice.Sprite = Sides[(i * 5 + Data.Roll.number) % Sides.Count];
            Animate.Turn(Dice.Owner, new Vector3(0, 0, (i + 1) * TurnEachTumble), seconds);
            // Peaks come at tumbles 0, 4 and 8, about 260, 165 and 71 high; at 2, 6 and 10 the
            // dice touches the ground.
            var height = Height * left * MathF.Abs(MathF.Cos(i * MathF.PI / 4));
            Animate.LocalPosition(Dice.Owner, place + new Vector3(0, height, 0), seconds);
            Animate.Scale(Shadow, 1 - height / Height / 2, seconds);
            yield return Wait.Seconds(seconds);
            seconds *= SlowerEachTime;
        }

        // Rolls count from 1 and faces from 0; a number out of range shows the nearest face.
        Dice.Sprite = Sides[Math.Clamp(Data.Roll.number, 1, Sides.Count) - 1];
        // Eleven quarter turns end at 990 degrees, which would leave the face lying on its side.
        Dice.Owner.LocalAngles = default;
        Dice.Owner.LocalPosition = place;
        HomeUi.PlaySound("stamp");
        yield return Animate.Scale(Dice.Owner, 1.25f, 0.12f);
        yield return Animate.Scale(Dice.Owner, 1, 0.12f);
        yield return Wait.Seconds(RestSeconds);
        Close();
    }
}
