/*
 * Filters and parses a remark once, at construction; null texts become empty and an unreadable
 * time becomes DateTime.MinValue.
 */
namespace Quorvanel;

/// <summary>A player's comment on a document.</summary>
public sealed class WorkshopComment(WorkshopRemark remark) : InfiniteListCellData
{
    public string user_name { get; } = VEWordFilter.FilterWord(remark.UserName) ?? "";
    public DateTime time { get; } = WorkshopTime.Parse(remark.PostedAt);
    public string comment { get; } = VEWordFilter.FilterWord(remark.Text) ?? "";
}
