/*
 * Holds the plan as twenty separate flags, one for each floor. The second constructor fills them
 * by asking a callback about floors 1 to 20, and GetFortuneFloorFlag gathers them in the same
 * order into a new list. Its index is therefore one less than the floor: flag6 sits at index 5.
 */
namespace Brenvale.Protocol;

/// <summary>The plan of a ride up the fortune tower.</summary>
public sealed class FortuneFloorCfgGPConfig
{
    /// <summary>0 when there is no plan.</summary>
    public int id;
    /// <summary>
    /// A floor's number is fixed in three places that must agree: the field's name, the argument in
    /// the constructor and the position in the list.
    /// </summary>
    public TowerFloorFlag flag1;
    public TowerFloorFlag flag2;
    public TowerFloorFlag flag3;
    public TowerFloorFlag flag4;
    public TowerFloorFlag flag5;
    public TowerFloorFlag flag6;
    public TowerFloorFlag flag7;
    public TowerFloorFlag flag8;
    public TowerFloorFlag flag9;
    public TowerFloorFlag flag10;
    public TowerFloorFlag flag11;
    public TowerFloorFlag flag12;
    public TowerFloorFlag flag13;
    public TowerFloorFlag flag14;
    public TowerFloorFlag flag15;
    public TowerFloorFlag flag16;
    public TowerFloorFlag flag17;
    public TowerFloorFlag flag18;
    public TowerFloorFlag flag19;
    public TowerFloorFlag flag20;

    /// <summary>
    /// Leaves id at 0, so no plan, and each flag at Normal, the enum's zero value, not None, which
    /// is -1.
    /// </summary>
    public FortuneFloorCfgGPConfig()
    {
    }

    /// <param name="flagOf">What the plan says of each floor, from 1.</param>
    public FortuneFloorCfgGPConfig(int id, Func<int, TowerFloorFlag> flagOf)
    {
        this.id = id;
        flag1 = flagOf(1);
        flag2 = flagOf(2);
        flag3 = flagOf(3);
        flag4 = flagOf(4);
        flag5 = flagOf(5);
        flag6 = flagOf(6);
        flag7 = flagOf(7);
        flag8 = flagOf(8);
        flag9 = flagOf(9);
        flag10 = flagOf(10);
        flag11 = flagOf(11);
        flag12 = flagOf(12);
        flag13 = flagOf(13);
        flag14 = flagOf(14);
        flag15 = flagOf(15);
        flag16 = flagOf(16);
        flag17 = flagOf(17);
        flag18 = flagOf(18);
        flag19 = flagOf(19);
        flag20 = flagOf(20);
    }

    /// <summary>From the lowest floor to the top.</summary>
    public List<TowerFloorFlag> GetFortuneFloorFlag() =>
    [
        flag1, flag2, flag3, flag4, flag5,
        flag6, flag7, flag8, flag9, flag10,
        flag11, flag12, flag13, flag14, flag15,
        flag16, flag17, flag18, flag19, flag20,
    ];
}
