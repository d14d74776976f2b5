/*
 * Tells which look a CutSceneData stands for; None is the default there.
 */
namespace Kestrova;

public enum CutSceneID { None = -1, FrenzyMode_Intro }
