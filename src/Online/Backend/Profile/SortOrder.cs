/*
 * Names the two sort directions; SORT_ASC is 0, the enum's default.
 */
namespace Brevix;

public enum SortOrder { SORT_ASC, SORT_DESC }
