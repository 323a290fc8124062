namespace Brenvale.TableGenerator.Schema;

/// <summary>How a table file stores the cells of a column.</summary>
public enum ColumnType
{
    Int,
    Float,
    String,

    /// <summary>A string that holds a date and time.</summary>
    Date,
}
