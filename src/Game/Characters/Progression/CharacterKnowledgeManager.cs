using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>A character's knowledge: the steps that light the continents of its map.</summary>
public sealed class CharacterKnowledgeManager : InnerSingleton<CharacterKnowledgeManager>
{
    private const int MostSteps = 30;
    private const int EasedSteps = 5;
    private const float ShortestPause = 0.1f;

    /// <summary>The outcome of a step. Listeners still see the old record: see <see cref="CharacterStarLevelManager.Adopt"/>.</summary>
    public Signal<NetReply<ResCharactorData>> KnowledgeAnswered { get; } = new();

    /// <summary>True from the request of a step until the map's animation is over.</summary>
    public static bool IsCanViewAnimatorPlay { get => Instance.isMapBusy; set => Instance.isMapBusy = value; }

    /// <summary>The tab of the detail screen that was selected last.</summary>
    public static CharacterDetailsUpEnum CurCharacterDetailsUpEnum { get => Instance.tab; set => Instance.tab = value; }

    private bool isMapBusy;
    private CharacterDetailsUpEnum tab;

    public void UpdateCharacterKnowledge(int characterId, SendOptions? options = null) => CharacterStarLevelManager.Send(
        NetMessageId.ROLE_KONWLEDGE_UP, new ReqCharactorById { charId = characterId }, options,
        reply => CharacterStarLevelManager.Instance.Finish(reply, KnowledgeAnswered.Raise));

    public bool IsHasShowedUnlockAnimation(int id) => UnlockShown(id).Value;

    public void SetHasShowedUnlockAnimation(int id, bool value) => UnlockShown(id).Value = value;

    public bool IsHasShowedMapALlAnimation(int id) => WholeMapShown(id).Value;

    public void SetHasShowedMapALlAnimation(int id, bool value) => WholeMapShown(id).Value = value;

    public bool IsHasShowedViewAfterUnlock(int id) => TabSeen(id).Value;

    public void SetHasShowedViewAfterUnlock(int id, bool value) => TabSeen(id).Value = value;

    /// <summary>The pause before each step of a light that runs round the dark continents, speeds up, slows down and stops.</summary>
    /// <param name="iCount">How many continents are dark.</param>
    /// <param name="idesid">Where among them the light stops, from 1.</param>
    public List<float> AnimationTime(int iCount, int idesid)
    {
        if (iCount <= 1) return iCount == 1 ? [1] : [];

        var total = idesid + (MostSteps - idesid) / iCount * iCount;
        return [.. Enumerable.Range(1, Math.Max(total, 0)).Select(step => EasedPause(step <= EasedSteps ? step : total - step + 1))];
    }

    private static float EasedPause(int stepsFromEnd) => stepsFromEnd > EasedSteps
        ? ShortestPause
        : MathF.Max(MathF.Sqrt((float)stepsFromEnd / EasedSteps) - MathF.Sqrt((stepsFromEnd - 1f) / EasedSteps), ShortestPause);

    private static StoredBool UnlockShown(int id) => new($"has_showed_view_unlock_ani_{id}", KeyStore.Account);

    private static StoredBool WholeMapShown(int id) => new($"has_showed_view_map_all_ani_{id}", KeyStore.Account);

    private static StoredBool TabSeen(int id) => new($"has_showed_view_{id}", KeyStore.Account);
}
