using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Flies rewards to their counters: a group of icons for each kind.</summary>
public sealed class CommonAnimation : Component
{
    /// <summary>How long the icons are on their way.</summary>
    public const float Seconds = SecondsBeforeFlight + SecondsOfFlight;

    private const int DEVIATION = 80;
    private const int DIRECTION = 4;

    // The icons jump out of the middle first.
    private const float SecondsBeforeFlight = 0.6f;
    private const float SecondsOfFlight = 0.8f;
    private readonly OrderedDictionary<CommonAnimationType, SceneObject> aniObjs = [];
    private Action? callBack;
    private float arrival;

    /// <summary>Until the icons arrive.</summary>
    public float SecondsLeft => Math.Max(0, arrival - App.Current.Clock.GameTime);

    /// <param name="commonAnimationType">A kind that comes again is left out, with all that belongs to it.</param>
    /// <param name="endPos">Where each kind flies to, in the world.</param>
    /// <param name="finishAction">Runs for every kind that has arrived, all in one frame; once when nothing can fly.</param>
    /// <param name="spArr">Other pictures than the kinds' own. A single kind shows all of them in turn.</param>
    /// <param name="numArr">How many icons of a kind are seen at the most.</param>
    /// <param name="canvasOrder">Above 0, lifts the icons to this order among all canvases.</param>
    public void InitAnimation(
        List<CommonAnimationType> commonAnimationType,
        List<Vector3> endPos,
        Action? finishAction = null,
        List<Sprite>? spArr = null,
        List<int>? numArr = null,
        int canvasOrder = 0)
    {
        (callBack, arrival) = (finishAction, App.Current.Clock.GameTime + Seconds);
        aniObjs.Clear();
        if (commonAnimationType.Count == 0 || endPos.Count == 0) Log.Error("参数 InitAnimation 错误");
        else if (commonAnimationType.Count != endPos.Count) Log.Error("参数 InitAnimation 个数错误");
        else LoadAll();

        if (aniObjs.Count == 0) PlayAniFinish();
        CheckAndFixMulAniStarPos();
        foreach (var (kind, group) in aniObjs) ShowTheAnimation(group, endPos[commonAnimationType.IndexOf(kind)]);

        void LoadAll()
        {
            for (var i = 0; i < commonAnimationType.Count; i++)
            {
                var kind = commonAnimationType[i];
                if (aniObjs.ContainsKey(kind) || LoadAnimation(kind, canvasOrder).OrNone() is not { } group) continue;
                if (i < spArr?.Count) CheckNeedReplaceSprite(group, commonAnimationType.Count == 1 ? spArr : [spArr[i]]);
                if (i < numArr?.Count) CheckAndSetShowItemNum(group, numArr[i]);
            }
        }
    }

    private static void CheckNeedReplaceSprite(SceneObject group, List<Sprite> sprites)
    {
        foreach (var (i, image) in group.GetAllBelow<Image>().Index())
        {
            if (sprites[i % sprites.Count] is { } sprite) image.Sprite = sprite;
        }
    }

    private static void CheckAndSetShowItemNum(SceneObject group, int itemNum)
    {
        for (var i = Math.Max(itemNum, 0); i < group.Children.Count; i++) group.Children[i].SetActive(false);
    }

    private SceneObject? LoadAnimation(CommonAnimationType kind, int canvasOrder)
    {
        var look = FlyInLook.Of(kind);
        if (look is null || Resources.Load<SceneObject>(look.Template)?.Copy(Owner) is not { } group)
        {
            U2Utils.DebugError(kind + "  动画prefab实例化失败，请检查！");
            return null;
        }

        var sprite = look.FindSprite();
        if (sprite is null) U2Utils.DebugWarning(kind + "  sprite加载失败，请检查！");
        else CheckNeedReplaceSprite(group, [sprite]);
        if (canvasOrder > 0) group.GetOrAdd<Canvas>().Order = canvasOrder;
        aniObjs.Add(kind, group);
        return group;
    }

    /// <summary>
    /// The first group stays in the middle, the others gather around it: left, right, below, above, and farther out again.
    /// </summary>
    private void CheckAndFixMulAniStarPos()
    {
        for (var i = 1; i < aniObjs.Count; i++)
        {
            var way = DEVIATION * ((i - 1) / DIRECTION + 1);
            aniObjs.GetAt(i).Value.LocalPosition += (i % DIRECTION) switch
            {
                1 => new Vector3(-way, 0, 0),
                2 => new Vector3(way, 0, 0),
                3 => new Vector3(0, -way, 0),
                _ => new Vector3(0, way, 0),
            };
        }
    }

    private void ShowTheAnimation(SceneObject group, Vector3 endPos) =>
        Animate.Position(group, endPos, SecondsOfFlight).Delay(SecondsBeforeFlight).OnDone(PlayAniFinish);

    private void PlayAniFinish()
    {
        callBack.Raise();
        foreach (var group in aniObjs.Values) group.SetActive(false);
        UIManager.Instance.HideOwn(GameState.CommonAnimationDialog, this);
    }
}
