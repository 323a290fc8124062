namespace Brenvale.Server;

/// <summary>Refuses a request from within a method that its handlers share. Nothing of the request is booked.</summary>
internal sealed class RefusedException(int code) : Exception
{
    public int Code { get; } = code;
}
