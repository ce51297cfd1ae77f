"""Bends a resting body as the game's renderer does."""
import numpy as np

CORNER = np.dtype([('place', '<f4', 3), ('normal', 'i1', 4), ('skin', '<u2', 2), ('bones', 'u1', 4), ('weights', 'u1', 4)])
HEAD, NECK, CHEST, HIPS, LEFT_THIGH, RIGHT_THIGH = 6, 5, 4, 1, 19, 34

def ease(a, b, x):
    t = np.clip((x - a) / (b - a), 0, 1)
    return t * t * (3 - 2 * t)

def turned(turn, v):
    return v + 2 * np.cross(turn[:, :3], np.cross(turn[:, :3], v) + turn[:, 3:] * v)

def moved(turn, way, v):
    return turned(turn, v) + 2 * (turn[:, 3:] * way[:, :3] - way[:, 3:] * turn[:, :3] + np.cross(turn[:, :3], way[:, :3]))

def unit(v):
    return v / np.maximum(np.linalg.norm(v, axis=-1, keepdims=True), 1e-9)

def dot(a, b):
    return (a * b).sum(-1, keepdims=True)

def seen(v):
    """From the game's world, where z is ahead, to blender's."""
    return v[..., [0, 2, 1]]

MIRROR = np.array([-1, 1, 1.])
UP = np.array([0, 1, 0.])

class Posture:
    def __init__(self, bones, pull, shifts):
        self.bones, self.pull, self.free = bones.astype(float), pull[:3], float(pull[3])
        self.shifts = shifts[..., :3] / 255 - .502

    def carry(self, place, bones, weights, straight=0):
        """Where bones take places, and how they turn them."""
        p = np.array(place, float)
        y = p[:, 1:2]
        p += ease(1.52, 1.585, y) * (.03 * (p - [0, 1.58, -.02]) - UP * .012)
        p *= MIRROR
        turns, ways = self.bones[bones, 0], self.bones[bones, 1]
        shares = weights[..., None] * np.where((turns * turns[:, :1]).sum(-1, keepdims=True) >= 0, 1, -1)
        turn = (turns * shares).sum(1)
        size = 1 / np.linalg.norm(turn, axis=1, keepdims=True)
        turn *= size
        onLine = sum(moved(turns[:, i], ways[:, i], p) * weights[:, i:i + 1] for i in range(weights.shape[1]))
        round_ = moved(turn, (ways * shares).sum(1) * size, p)
        return round_ + (onLine - round_) * straight, turn

    def head(self, place):
        """Skin and hair of the head and its neck."""
        place = np.asarray(place, float)
        flat = place.reshape(-1, 3)
        head, neck = ease(-.045, .0, flat[:, 1] - 1.586 + .42 * (flat[:, 2] - .045)), ease(1.49, 1.54, flat[:, 1])
        weights = np.stack([head, neck * (1 - head), (1 - neck) * (1 - head)], 1)
        return seen(self.carry(flat, np.tile([HEAD, NECK, CHEST], (len(flat), 1)), weights)[0]).reshape(place.shape)

    def body(self, corners):
        """Places, the ways up the limbs, and how deep creases of bends are."""
        c = np.ascontiguousarray(corners).view(CORNER)[:, 0]
        rest, normal = c['place'].astype(float), c['normal'] / 127.
        u, v = c['skin'][:, :1] / 65535., c['skin'][:, 1:] / 65535.
        bones, weights = c['bones'].astype(int), c['weights'] / 255.
        place, turn = self.carry(rest, bones, weights, normal[:, 3:])
        normal = turned(turn, normal[:, :3] * MIRROR)
        x, y, z = rest[:, :1], rest[:, 1:2], rest[:, 2:]
        side = np.abs(x)
        shirt, sleeve = (u >= .5) * (v <= .5), (u <= .25) * (v >= .5) * (v <= .625)
        along = np.where(u > .5, (v - .508) * 2.78, (v - .789) * 4.92)
        trousers = (u >= .25) * (u <= .75) * (along >= -.01) * (along <= .93) * (v > .5) * self.free
        # What raised arms do to the shirt.
        left = np.where(sleeve > 0, x > 0, ease(-.10, .10, x))
        raised = (shirt + sleeve) * (self.pull[1] + (self.pull[0] - self.pull[1]) * left)
        cell = np.where(sleeve > 0, [68.27, 64] * (np.concatenate([u, v], 1) - [.0078, .5078]) + [0, 19], [49.55, 37.16] * (np.concatenate([u, v], 1) - [.5078, .0078]))
        column, row = np.clip(cell + .5, 0, 31).astype(int).T
        place += turned(turn, .24 * raised * np.where((sleeve > 0) & (x < 0), MIRROR, 1) * self.shifts[row, column])
        place += turned(turn, UP * (.030 * shirt * raised * ease(1.40, 1.15, y) * (.4 + 4 * side)))
        # Thighs that part draw the cloth between them up into the fork.
        hipsUp, leftUp, rightUp = turned(self.bones[[HIPS, LEFT_THIGH, RIGHT_THIGH], 0], np.tile(UP, (3, 1)))
        place += hipsUp * (.055 * ease(.085, 0, side) * ease(.74, .82, y) * ease(.95, .84, y) * min(np.linalg.norm(leftUp - rightUp), 1.2))
        # Where a limb bends.
        one, other = self.bones[bones[:, 0], 0], self.bones[bones[:, 1], 0]
        outer = bones[:, :2].max(1, keepdims=True)
        ofSide = np.where(outer > 22.5, outer - 15, outer)
        isArm, isLeg = (ofSide > 8.5) & (ofSide < 18.5), ofSide > 18.5
        atRest = np.where(isArm, np.concatenate([np.where(outer > 22.5, -.707, .707), 0 * x + .707, 0 * x], 1), UP)
        first, second = turned(one, atRest), turned(other, atRest)
        isSecond = bones[:, :1] < bones[:, 1:2]
        up = np.where(isSecond, second, first)
        lean = (second - first) * np.where(isSecond, 1, -1) * np.where(isArm | isLeg, -1, 1)
        shared, inside = np.minimum(1, 14 * weights[:, :1] * weights[:, 1:2]), dot(lean, normal)
        height = shared * (.55 * np.linalg.norm(lean, axis=1, keepdims=True) * np.where(isLeg, np.clip(.55 + inside, 0, 1), 1) + 1.2 * np.maximum(inside, 0))
        tight = np.where(isLeg, shared * np.maximum(-inside, 0), 0)
        bent = height * np.where(isArm, .3, 1) * np.clip(np.abs(y - .95) * 9 - .6, 0, 1)
        # Cloth falls to the lower side of a lifted limb.
        away = np.concatenate([x, 0 * x, z + .019], 1)
        arm = np.concatenate([np.sign(x) * .7071, 0 * x - .7071, 0 * x], 1)
        fromArm = rest - np.concatenate([np.sign(x) * .180, 0 * x + 1.462, 0 * x - .018], 1)
        away = np.where(sleeve > 0, fromArm - arm * dot(fromArm, arm), away)
        off = np.where(shirt + sleeve > 0, turned(turn, unit(away) * MIRROR), normal)
        hangs = sleeve * ease(.25, .36, side)
        leg = trousers * ease(.80, .60, y) * (1 - .8 * ease(.16, .04, np.abs(y - .52)))
        across = up * up[:, 1:2] - UP
        place += across * (.003 * hangs + (.007 * hangs + .018 * leg) * ease(-.3, .8, dot(off, across)))
        place -= normal * (.018 * tight * trousers * ease(.80, .65, y))
        # What cloth hangs over never comes through it.
        hips = ease(.90, .98, y) * (y < 1.08) * (side < .22)
        arms = (side > .22) * (y > 1.15) * ease(.43, .33, side)
        place -= normal * (np.maximum(.012 * hips, .004 * arms) * (shirt + sleeve == 0) * (v > .5))
        # Thin bars would break into dots.
        place += normal * (.0016 * (np.maximum(np.abs(u - .3906), np.abs(v - .7344)) < .0157))
        cloth = (shirt + sleeve + (u >= .25) * (u <= .75) * (v > .5) * (np.abs(u - .375) + np.abs(v - .664) > .18) * (y > .10)) > 0
        return seen(place), seen(unit(first + second)), np.concatenate([bent * cloth, shirt, trousers], 1)

    def folds(self, rest, bent, shirt, trousers):
        """How far cloth that a pose draws stands out, in metres."""
        x, y, z = rest.T
        def wave(at):
            at = at % 1 - .5
            return at * (8 - 16 * np.abs(at))
        def fold(at):
            deep = 1 - 4 * np.abs(at % 1 - .5)
            return -deep * (1.5 - .5 * deep * deep)
        out = .0055 * np.minimum(bent, 1.3) * fold(15.1 * y + .29 * wave(5.4 * x) + .19 * wave(6.5 * z))
        # Trousers rest on the shoes.
        out += .0042 * trousers * ease(.42, .16, y) * ease(.05, .10, y) * fold(13 * y + .45 * wave(4.1 * x + .3) + .35 * wave(5.3 * z))
        round_ = np.arctan2(x, z + .019) / (2 * np.pi)
        turn = np.clip(abs(self.pull[2]) * 5, 0, 1) * ease(.90, 1, y) * ease(1.36, 1.18, y) * shirt
        slant = np.sign(self.pull[2])
        return out + .0045 * turn * (.55 + .45 * wave(2 * round_ + 2.7 * y)) * fold(8 * slant * round_ + 12.4 * y + .16 * wave(6 * round_))
