namespace Kestrova;

public enum DamageType { DT_None, DT_Bullet, DT_ExplosiveOrdinance, DT_ExplosiveSplash, DT_Any, DT_ZombieGun, DT_DPS }
