/*
 * Looks up the table row of a diary task by its id. Where Find gives null, TypeOf falls back to
 * type 0 and TextOf to text id 0.
 */
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Activities.TravelDiary;

/// <summary>The fixed part of the diary's tasks.</summary>
internal static class DiaryTask
{
    public static TravelDiaryConfig_TraveDiaryConfigTaskData? Find(int task) =>
        LocalModelManager.Instance.TravelDiaryConfig_TraveDiaryConfigTaskData.GetBeanById(task);

    public static TravelDiaryTaskType TypeOf(int task) => (TravelDiaryTaskType)(Find(task)?.TaskType ?? 0);

    public static string TextOf(int task, int count) => Texts.Get(Find(task)?.TaskLanguageId ?? 0, count);
}
