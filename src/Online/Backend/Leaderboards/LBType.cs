namespace Brevix;

public enum LBType { WINS, PLAYED, LEVEL, WIN_LOSS_RATIO, RP, XP, HP }
