using System.Text.Json.Serialization;

namespace Brenvale.Protocol;

/// <summary>How far the player has come with one level.</summary>
public class LevelSynDataItem
{
    public int id = -1;

    /// <summary>Bit 0 unlocked, bit 1 finished, bit 2 sublimated.</summary>
    public int state;

    /// <summary>When the level was finished.</summary>
    public int fTime;

    [JsonIgnore]
    public int lockState { get => Bit(0); set => SetBit(0, value); }

    [JsonIgnore]
    public int finishState { get => Bit(1); set => SetBit(1, value); }

    [JsonIgnore]
    public int shengHuaState { get => Bit(2); set => SetBit(2, value); }

    public bool IsUnlocked() => lockState == 1;

    private int Bit(int place) => (state >> place) & 1;

    private void SetBit(int place, int value) => state = (state & ~(1 << place)) | ((value & 1) << place);
}
