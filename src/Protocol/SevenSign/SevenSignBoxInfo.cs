namespace Brenvale.Protocol;

/// <summary>One box for tokens, with its models and goods.</summary>
public class SevenSignBoxInfo
{
    public int id;
    public List<CBagItem> itemList = [];
    public List<int> model = [];
    public int needToken;
    public SevenSignStatus status;
}
