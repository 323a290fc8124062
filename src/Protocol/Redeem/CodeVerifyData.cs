namespace Brenvale.Protocol;

/// <summary>What a code gave, in the answer of the code-verify address.</summary>
public class CodeVerifyData
{
    /// <summary>The text of a JSON object with "level", a level's number, and "items", counts by GoodsType.</summary>
    public string content = "";

    /// <summary>1 a level, 2 goods.</summary>
    public int type;
}
