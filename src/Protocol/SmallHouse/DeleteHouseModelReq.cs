namespace Brenvale.Protocol;

/// <summary>Puts away one placement, or all of one model.</summary>
public sealed class DeleteHouseModelReq
{
    public const int One = 1;
    public const int AllOfModel = 2;

    public int roomId;

    /// <summary><see cref="One"/> or <see cref="AllOfModel"/>.</summary>
    public int type;
    public string uuid = "";
    public int id;
    public int tag;
}
