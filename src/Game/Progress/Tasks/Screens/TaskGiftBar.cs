/*
 * Fills a bar by the number of tasks finished today and sets each gift box at the count it asks
 * for. Refresh makes a box the first time it meets a gift's id and after that only updates it.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Progress;

/// <summary>The bar of today's finished tasks, with the gift boxes on it.</summary>
public sealed class TaskGiftBar : Component
{
    private const string BoxTemplate = "prefab/UI/DailyTask/DailyTaskGiftItem";
    private const int MostTasks = 5;

    private readonly Dictionary<int, DailyTaskGiftItem> boxes = [];

    public SceneObject ProgressBgObj = null!;
    public Image ProgressImg = null!;
    public Text FinishedText = null!;

    public void Refresh()
    {
        var finished = DailyTaskManager.Instance.GetFinishedTaskNumber();
        FinishedText.Text = $"{finished}";
        // 3 finished tasks fill 0.6 of the bar. More than 5 leave it full, while the text still
        // gives the real number.
        ProgressImg.FillAmount = (float)Math.Clamp(finished, 0, MostTasks) / MostTasks;
        foreach (var gift in DailyTaskManager.Instance.GetPlayerTaskGiftDataList())
        {
            if (!boxes.TryGetValue(gift.GiftId, out var box)) boxes[gift.GiftId] = box = MakeBox(gift);
            box.Show(gift);
        }
    }

    private DailyTaskGiftItem MakeBox(DailyTaskGiftData gift)
    {
        var box = Resources.Load<SceneObject>(BoxTemplate)!.Copy(ProgressBgObj);
        box.Name = $"Gift{gift.GiftId}";
        var bar = ProgressBgObj.Rect!.Area;
        // On a bar from -300 with a width of 600, a gift for 2 tasks lands at -300 + 240 - 12 =
        // -72.
        box.LocalPosition = new Vector3(bar.Min.X + gift.GiftConditionNum * bar.Width / MostTasks - 12, 0, 0);
        return box.Get<DailyTaskGiftItem>()!;
    }
}
