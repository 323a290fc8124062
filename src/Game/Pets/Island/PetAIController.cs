using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>
/// Lets the pet below this object live on its place of the island: it walks from way point to way point and rests in between, as
/// its row in the behaviour table says.
/// </summary>
public sealed class PetAIController : Component
{
    private const float Arrival = 0.05f;

    private List<Vector3> wayPoints = [];
    private List<PetBehaviourStep> steps = [];
    private PetData? pet;
    private Animator? animator;
    private int wayPoint;
    private int step;
    private float stepTime;
    private bool isWaiting;

    public PetAiState State { get; private set; } = PetAiState.Idle;

    /// <param name="place">Which column of the behaviour table applies: the number of the pet's place, from 1.</param>
    /// <param name="ways">Where it walks, in the world.</param>
    public void SetPetEnumData(PetEnum shown, int place, List<Vector3> ways)
    {
        (pet, wayPoints) = (PetDataManager.Instance.GetPetDataByPetId(shown), ways);
        (wayPoint, step, stepTime) = (0, 0, 0);
        steps = pet is null ? [] : PetBehaviourStep.Of(pet.AiId, place);
        animator = Owner.GetBelow<Animator>();
        ChangeAiState(steps.Count > 0 ? steps[0].State : PetAiState.Idle);
    }

    /// <summary>The pet stands still while the player moves pets about.</summary>
    public void SetWaiting(bool waits)
    {
        isWaiting = waits;
        ChangeAiState(waits || steps.Count == 0 ? PetAiState.Idle : PetAiState.Move);
    }

    /// <summary>Interrupts what the pet does. After a single movement it rests, and then goes on.</summary>
    public void ChangeAiState(PetAiState state)
    {
        if (State == PetAiState.Interactive && state == State && stepTime < LengthOf(state)) return;

        (State, stepTime) = (state, 0);
        if (state != PetAiState.None) animator.OrNone()?.Play(state.ToString());
    }

    protected override void OnFrame()
    {
        if (pet is null) return;

        var seconds = App.Current.Clock.FrameTime;
        stepTime += seconds;
        if (State == PetAiState.Move) Walk(pet, seconds);
        if (steps.Count > 0 && stepTime >= LengthOf(State)) ChangeAiState(isWaiting ? PetAiState.Idle : NextState());
    }

    private PetAiState NextState()
    {
        step = (step + 1) % steps.Count;
        return steps[step].State;
    }

    private float LengthOf(PetAiState state) => steps.Count > 0 && steps[step].State == state
        ? steps[step].Seconds
        : animator.OrNone()?.Current.Length ?? 0;

    private void Walk(PetData walker, float seconds)
    {
        if (wayPoints.Count == 0) return;

        var way = wayPoints[wayPoint] - Owner.Position;
        if (way.Length() < Arrival)
        {
            wayPoint = (wayPoint + 1) % wayPoints.Count;
            return;
        }

        Owner.Position += Vector3.Normalize(way) * Math.Min(way.Length(), walker.MoveSpeed * seconds);
        if (new Vector2(way.X, way.Z).Length() < Arrival) return;

        var ahead = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(way.X, way.Z));
        var angle = 2 * MathF.Acos(Math.Min(1, Math.Abs(Quaternion.Dot(Owner.Rotation, ahead))));
        var share = angle < 0.001f ? 1 : Math.Min(1, float.DegreesToRadians(walker.TurnSpeed) * seconds / angle);
        Owner.Rotation = Quaternion.Slerp(Owner.Rotation, ahead, share);
    }
}
