/*
 * Writes one PetPoint into a row of texts. Show stores the point before anything else, because Pet
 * looks the pet up by the point's petId, and it is virtual so that a derived row can add to it.
 */
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>One place of the island in short: its number, its pet, and how long that has searched.</summary>
public class PetTokenItem : Component
{
    public Text NumText = null!;
    public Text PetNameText = null!;
    public Text TimeText = null!;
    public Text TokenText = null!;
    public Color FullColor;
    public Color SearchingColor;

    public PetPoint Point { get; private set; } = null!;

    protected PetData? Pet => PetDataManager.Instance.GetPetDataByPetId((PetEnum)Point.petId);

    public virtual void Show(PetPoint point)
    {
        Point = point;
        NumText.Text = $"{point.id}";
        TokenText.Text = Texts.Number(point.rewardToken);
        PetNameText.Text = Pet?.PetName ?? Texts.Get(TextId.PetIsFree);
        var limit = $"{point.timeLimit}{Texts.Get(TextId.Hours)}".TrimEnd();
        // A negative rewardTime shows the limit itself, so the text on both sides of the slash is
        // the same.
        TimeText.Text = $"{(point.rewardTime < 0 ? limit : U2TimeUtils.CommonTimeFormat2(point.rewardTime).TrimEnd())} / {limit}";
        TimeText.Color = point.HasTime() ? SearchingColor : FullColor;
    }
}
