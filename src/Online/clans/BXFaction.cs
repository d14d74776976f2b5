namespace Brevix;

public class BXFaction : BXUserGroup;
