"""Draws players that Sitter.cs wrote: portrait.py -- SIZE SAMPLES FOLDER=PICTURE..."""
import bpy, sys, math, os, shutil, tempfile, numpy as np
from mathutils import Vector, Matrix
sys.path.append(os.path.dirname(os.path.abspath(__file__)))
from posture import Posture, ease, turned as turned_by, seen, HEAD
args = sys.argv[sys.argv.index('--') + 1:]
size, samples = int(args[0]), int(args[1])
NEAR = size < 1000  # head and shoulders

def srgb(c):  # game colours are stored as square roots
    return np.asarray(c, float) ** 2

def flat(places):  # the game's y is up; it looks along +z
    p = np.asarray(places, float)
    return np.stack([p[..., 0], -p[..., 2], p[..., 1]], -1)

NECK = np.array([0, 1.600, -.020])

class Scene:
    def __init__(self, folder):
        self.data = lambda name: np.load(os.path.join(folder, name + '.npy'))
        self.colours = self.data('colours')
        self.eyeballs = []
        self.posture = Posture(self.data('bones'), self.data('pull'), self.data('shifts'))
        self.lean = self.data('lean') if NEAR else np.zeros(3)

    def head(self, place):
        """In a portrait it also turns, nods and tilts on its neck."""
        place = np.asarray(place, float)
        stands, pivot = self.posture.head(place), self.posture.head(NECK)
        share = ease(1.530, 1.640, place[..., 1:2]) * self.lean
        for axis, (one, other) in enumerate(((0, 1), (1, 2), (0, 2))):
            sin, cos = np.sin(share[..., axis]), np.cos(share[..., axis])
            x, y = (stands - pivot)[..., one], (stands - pivot)[..., other]
            stands = stands.copy()
            stands[..., one], stands[..., other] = pivot[one] + cos * x - sin * y, pivot[other] + sin * x + cos * y
        return stands

    def image(self, name, texels):
        h, w = texels.shape[:2]
        im = bpy.data.images.new(name, w, h, alpha=True, float_buffer=True, is_data=True)  # colours are linear
        t = np.ones((h, w, 4), np.float32)
        t[..., :texels.shape[2]] = texels
        im.pixels.foreach_set(np.ascontiguousarray(t[::-1]).ravel())
        im.update()
        return im

    def mesh(self, name, verts, faces, uvs, material, smooth=True):
        m = bpy.data.meshes.new(name)
        faces = np.asarray(faces, np.int32)
        k = faces.shape[1]
        m.vertices.add(len(verts)); m.vertices.foreach_set('co', np.asarray(verts, np.float32).ravel())
        m.loops.add(faces.size); m.loops.foreach_set('vertex_index', faces.ravel())
        m.polygons.add(len(faces))
        m.polygons.foreach_set('loop_start', np.arange(0, faces.size, k, dtype=np.int32))
        m.polygons.foreach_set('loop_total', np.full(len(faces), k, np.int32))
        for layer, uv in uvs.items():
            l = m.uv_layers.new(name=layer)
            u = np.asarray(uv, np.float32)[faces.ravel()]
            if layer in ('print', 'back'):  # no face reaches from the chest to the back
                behind = (u[:, 1] == -1).reshape(-1, k).any(1).repeat(k)
                u = np.where(behind[:, None], -1, u)
            l.data.foreach_set('uv', np.ascontiguousarray(u * [1, -1] + [0, 1], np.float32).ravel())
        m.update(calc_edges=True); m.validate()
        m.polygons.foreach_set('use_smooth', np.full(len(m.polygons), smooth))
        o = bpy.data.objects.new(name, m); bpy.context.collection.objects.link(o)
        m.materials.append(material)
        return o

def material(name):
    m = bpy.data.materials.new(name); m.use_nodes = True
    return m, m.node_tree.nodes, m.node_tree.links, m.node_tree.nodes['Principled BSDF']

def grid_faces(rows, cols):
    i = np.arange(rows * cols).reshape(rows, cols)
    return np.stack([i[:-1, :-1], i[:-1, 1:], i[1:, 1:], i[1:, :-1]], -1).reshape(-1, 4)

def blurred(a, reach):
    for axis in (0, 1):
        for _ in range(3):
            total = np.cumsum(np.pad(a, [(reach + 1, reach) if each == axis else (0, 0) for each in range(3)], 'edge'), axis, np.float64)
            a = (np.take(total, range(2 * reach + 1, total.shape[axis]), axis) - np.take(total, range(total.shape[axis] - 2 * reach - 1), axis)) / (2 * reach + 1)
    return a

def even(colour):
    """Patches wider than a pore and narrower than a cheek fade."""
    tone = np.log(np.maximum(colour, .002))
    fine, wide = blurred(tone, 3), blurred(tone, 26)
    patches = np.clip(fine - wide, -.16, .16)  # lips and nostrils are no patches
    return np.exp(tone - .40 * patches)

def skin(s):
    m, n, l, b = material('skin')
    colour = s.data('colour').astype(np.float32) / 255
    gloss = np.abs(colour[..., 3:4] - .5) * 2
    tex = n.new('ShaderNodeTexImage'); tex.image = s.image('colour', even(colour[..., :3] ** 2) * SKIN)
    tex.interpolation = 'Cubic'
    # Small veins and spots, redder where they are darker
    geo = n.new('ShaderNodeTexCoord')
    spots = n.new('ShaderNodeTexNoise'); spots.inputs['Scale'].default_value = 330; spots.inputs['Detail'].default_value = 5; spots.inputs['Roughness'].default_value = .7
    tint = n.new('ShaderNodeValToRGB')
    tint.color_ramp.elements[0].position, tint.color_ramp.elements[1].position = .33, .67
    tint.color_ramp.elements[0].color, tint.color_ramp.elements[1].color = (.88, .77, .74, 1), (1.04, 1.07, 1.07, 1)
    mottled = n.new('ShaderNodeMixRGB'); mottled.blend_type = 'MULTIPLY'; mottled.inputs[0].default_value = 1
    l.new(geo.outputs['Object'], spots.inputs['Vector']); l.new(spots.outputs['Fac'], tint.inputs[0])
    l.new(tex.outputs['Color'], mottled.inputs[1]); l.new(tint.outputs[0], mottled.inputs[2])
    l.new(mottled.outputs[0], b.inputs['Base Color'])
    b.inputs['Specular'].default_value = .5
    rough = n.new('ShaderNodeTexImage'); rough.image = s.image('rough', np.clip(.53 - .30 * gloss, .27, .7))
    l.new(rough.outputs['Color'], b.inputs['Roughness'])
    # Pores
    vor = n.new('ShaderNodeTexVoronoi'); vor.inputs['Scale'].default_value = 900
    noise = n.new('ShaderNodeTexNoise'); noise.inputs['Scale'].default_value = 260; noise.inputs['Detail'].default_value = 6
    add = n.new('ShaderNodeMath'); add.operation = 'ADD'
    l.new(geo.outputs['Object'], vor.inputs['Vector']); l.new(geo.outputs['Object'], noise.inputs['Vector'])
    l.new(vor.outputs['Distance'], add.inputs[0]); l.new(noise.outputs['Fac'], add.inputs[1])
    bump = n.new('ShaderNodeBump'); bump.inputs['Strength'].default_value = .35 if NEAR else .1; bump.inputs['Distance'].default_value = .0005
    l.new(add.outputs[0], bump.inputs['Height']); l.new(bump.outputs['Normal'], b.inputs['Normal'])
    # The eyes' openings
    edge = n.new('ShaderNodeTexImage'); edge.image = s.image('open', s.data('open').astype(np.float32)[..., None].repeat(3, 2) / 255)
    cut = n.new('ShaderNodeMath'); cut.operation = 'GREATER_THAN'; cut.inputs[1].default_value = .502
    hole, mix = n.new('ShaderNodeBsdfTransparent'), n.new('ShaderNodeMixShader')
    l.new(edge.outputs['Color'], cut.inputs[0]); l.new(cut.outputs[0], mix.inputs[0])
    l.new(b.outputs[0], mix.inputs[1]); l.new(hole.outputs[0], mix.inputs[2])
    l.new(mix.outputs[0], n['Material Output'].inputs['Surface'])
    for part in range(3):
        g = s.data(f'skin{part}'); rows, cols = g.shape[:2]
        faces = grid_faces(rows, cols)
        g = g.reshape(-1, 5)
        s.mesh(f'skin{part}', s.head(g[:, :3]), faces, {'uv': g[:, 3:]}, m)
    # The lids' edges
    m2, _, _, b2 = material('rim')
    c = srgb(s.colours[2]) * SKIN * [.95, .80, .77]
    b2.inputs['Base Color'].default_value = (*c, 1); b2.inputs['Roughness'].default_value = .4
    b2.inputs['Subsurface'].default_value = .0
    for number, rim in enumerate(s.data('rims')):
        s.mesh(f'rim{number}', s.head(rim.reshape(-1, 3)), grid_faces(len(rim), 2), {}, m2)

def eyes(s):
    eye = s.data('eye'); radius = float(eye[3])
    # By the angle from where it looks and the way round.
    h, w = 512, 512
    v, u = np.mgrid[0:h, 0:w]; r = (v + .5) / h * .0121 * 1.6; a = (u + .5) / w * 2 * np.pi
    rng = np.random.RandomState(3)
    fibre = sum(rng.uniform(.3, 1) * np.sin(a * k + rng.uniform(0, 6) + 40 * r / .006 * rng.uniform(-.2, .2)) for k in range(9, 90, 5)) / 7
    iris = srgb(s.colours[1])[None, None] * .55 * (1 + .55 * fibre[..., None]) * (1 + .9 * np.exp(-((r - .0028) / .0010) ** 2))[..., None]
    ease = lambda a, b, x: np.clip((x - a) / (b - a), 0, 1) ** 2 * (3 - 2 * np.clip((x - a) / (b - a), 0, 1))
    iris *= (1 - .75 * ease(.0046, .0060, r))[..., None] * ease(.0019, .0022, r)[..., None]
    white = np.ones((h, w, 3)) * [.36, .33, .31] * (1 if NEAR else .55)
    veins = np.clip(sum(np.sin(a * k + 6 * np.sin(r * 900 + k)) for k in (13, 29, 41)) / 3 - .55, 0, 1)[..., None]
    white *= 1 - veins * np.array([.05, .35, .35]) * ease(.007, .012, r)[..., None]
    colour = iris + (white - iris) * ease(.0057, .0063, r)[..., None]
    m, n, l, b = material('eye')
    tex = n.new('ShaderNodeTexImage'); tex.image = s.image('eye', colour.astype(np.float32))
    l.new(tex.outputs['Color'], b.inputs['Base Color'])
    b.inputs['Roughness'].default_value = .05; b.inputs['Specular'].default_value = 1  # lamps glint in it
    rings, round_ = 96, 64
    t = np.linspace(0, math.pi, rings)[:, None]; f = np.linspace(0, 2 * math.pi, round_ + 1)[None]
    bulge = 1 + .055 * np.exp(-(t / .33) ** 4)
    p = np.stack([np.sin(t) * np.cos(f), np.sin(t) * np.sin(f), np.cos(t) + 0 * f], -1) * radius * bulge[..., None]
    uv = np.stack([f / (2 * math.pi) + 0 * t, np.minimum(np.sin(np.minimum(t, math.pi / 2)) * .0121 / (.0121 * 1.6), .99) + 0 * f], -1)
    for side in (1, -1):
        centre = Vector(s.head(np.array([side * eye[0], eye[1] + .0007, eye[2]])))  # lids cover the top of the iris
        o = s.mesh('eye', flat(p.reshape(-1, 3)), grid_faces(rings, round_ + 1), {'uv': uv.reshape(-1, 2)}, m)
        o.location = centre
        o.rotation_mode = 'QUATERNION'
        s.eyeballs.append(o)

SHINE = .5

def strands(s, name, colour, root, tip, random=.4):
    lines = s.head(s.data(name))
    if len(lines) == 0: return
    count, joints = lines.shape[:2]
    m = bpy.data.meshes.new(name)
    m.vertices.add(count * joints); m.vertices.foreach_set('co', lines.astype(np.float32).ravel())
    i = np.arange(count * joints).reshape(count, joints)
    edges = np.stack([i[:, :-1], i[:, 1:]], -1).reshape(-1, 2)
    m.edges.add(len(edges)); m.edges.foreach_set('vertices', edges.astype(np.int32).ravel())
    m.update()
    source = bpy.data.objects.new(name + ' lines', m); bpy.context.collection.objects.link(source)
    source.hide_render = True
    curves = bpy.data.hair_curves.new(name)
    o = bpy.data.objects.new(name, curves); bpy.context.collection.objects.link(o)
    tree = bpy.data.node_groups.new(name, 'GeometryNodeTree')
    tree.inputs.new('NodeSocketGeometry', 'Geometry'); tree.outputs.new('NodeSocketGeometry', 'Geometry')
    n, l = tree.nodes, tree.links
    end = n.new('NodeGroupOutput'); n.new('NodeGroupInput')
    info = n.new('GeometryNodeObjectInfo'); info.inputs['Object'].default_value = source
    curve = n.new('GeometryNodeMeshToCurve'); radius = n.new('GeometryNodeSetCurveRadius')
    along = n.new('GeometryNodeSplineParameter'); width = n.new('ShaderNodeMapRange')
    width.inputs['From Min'].default_value = .3; width.inputs['From Max'].default_value = 1
    width.inputs['To Min'].default_value = root; width.inputs['To Max'].default_value = tip
    paint = n.new('GeometryNodeSetMaterial')
    hair = bpy.data.materials.new(name); hair.use_nodes = True
    hn, hl = hair.node_tree.nodes, hair.node_tree.links
    hn.remove(hn['Principled BSDF'])
    # Light that fair hairs hand on to each other makes them as soft as a plain surface, which needs far fewer rays.
    body, shine, both = hn.new('ShaderNodeBsdfDiffuse'), hn.new('ShaderNodeBsdfHair'), hn.new('ShaderNodeMixShader')
    shine.component = 'Reflection'
    shine.inputs['RoughnessU'].default_value = .13 if NEAR else .6; shine.inputs['RoughnessV'].default_value = .6; shine.inputs['Offset'].default_value = -.05
    shine.inputs['Color'].default_value = (*(np.sqrt(colour) * .8 + .05), 1)
    both.inputs[0].default_value = SHINE * max(.2, 1 - 1.3 * float(np.max(colour)))  # fair hair would burn out
    # No two hairs are of one colour.
    hi = hn.new('ShaderNodeHairInfo'); ramp = hn.new('ShaderNodeMapRange')
    ramp.inputs['To Min'].default_value = 1 - random; ramp.inputs['To Max'].default_value = 1 + random
    mul = hn.new('ShaderNodeVectorMath'); mul.operation = 'SCALE'; mul.inputs[0].default_value = colour
    hl.new(hi.outputs['Random'], ramp.inputs['Value']); hl.new(ramp.outputs[0], mul.inputs['Scale'])
    hl.new(mul.outputs[0], body.inputs['Color'])
    hl.new(body.outputs[0], both.inputs[1]); hl.new(shine.outputs[0], both.inputs[2])
    hl.new(both.outputs[0], hn['Material Output'].inputs['Surface'])
    paint.inputs['Material'].default_value = hair
    l.new(info.outputs['Geometry'], curve.inputs['Mesh']); l.new(curve.outputs['Curve'], radius.inputs['Curve'])
    l.new(along.outputs['Factor'], width.inputs['Value']); l.new(width.outputs[0], radius.inputs['Radius'])
    l.new(radius.outputs['Curve'], paint.inputs['Geometry']); l.new(paint.outputs['Geometry'], end.inputs[0])
    o.modifiers.new('grow', 'NODES').node_group = tree
    curves.materials.append(hair)

def drape(s, n, l, bump):
    """Cloth and veins rise round a limb and up it."""
    def joined(operation, first, second, socket=1):
        node = n.new('ShaderNodeVectorMath'); node.operation = operation
        l.new(first, node.inputs[0]); l.new(second, node.inputs[socket])
        return node.outputs[0]
    slopes = s.data('slopes') * np.where(s.data('shirt_colour')[::2, ::2, 3:] > 8, 3, FOLDS) * [1, -1]
    tex = n.new('ShaderNodeTexImage'); tex.image = s.image('slopes', np.concatenate([slopes, slopes[..., :1] * 0], -1))
    parts = n.new('ShaderNodeSeparateXYZ'); l.new(tex.outputs['Color'], parts.inputs[0])
    limb, geometry = n.new('ShaderNodeAttribute'), n.new('ShaderNodeNewGeometry'); limb.attribute_name = 'limb'
    normal, up = geometry.outputs['Normal'], limb.outputs['Vector']
    leant = joined('ADD', normal, joined('SCALE', up, parts.outputs[1], 3))
    leant = joined('ADD', leant, joined('SCALE', joined('CROSS_PRODUCT', normal, up), parts.outputs[0], 3))
    l.new(joined('NORMALIZE', leant, leant), bump.inputs['Normal'])

def fold(s, o):
    """Creases are real ones, so that they throw shadows."""
    m = bpy.data.meshes.new_from_object(o.evaluated_get(bpy.context.evaluated_depsgraph_get()))
    def read(values, name):
        flat_ = np.empty(3 * len(m.vertices), np.float32); values.foreach_get(name, flat_)
        return flat_.reshape(-1, 3)
    rest, cloth = read(m.attributes['rest'].data, 'vector'), read(m.attributes['cloth'].data, 'vector')
    places = read(m.vertices, 'co') + read(m.vertices, 'normal') * s.posture.folds(rest, *cloth.T)[:, None]
    m.vertices.foreach_set('co', places.astype(np.float32).ravel())
    m.update()
    o.modifiers.clear()
    o.data = m

def gloss(s, n, l, b, shine):
    """Only cloth has none."""
    rough = n.new('ShaderNodeTexImage'); rough.image = s.image('gloss', np.where(shine > .033, .62 - .35 * shine, .85).repeat(3, 2))
    l.new(rough.outputs['Color'], b.inputs['Roughness'])

FOLDS = 3.4

def shirt(s):
    m, n, l, b = material('shirt')
    colour = s.data('shirt_colour').astype(np.float32)[..., :3] / 255
    colour = colour ** 2
    gloves = s.data('pull')[3] == 0
    colour[640:768 if gloves else 896, :256] *= SKIN  # arms
    tex = n.new('ShaderNodeTexImage'); tex.image = s.image('shirt', colour)
    uv = n.new('ShaderNodeUVMap'); uv.uv_map = 'print'
    depth = n.new('ShaderNodeTexImage'); depth.image = s.image('print', s.data('print').astype(np.float32) / 255); depth.extension = 'CLIP'
    l.new(uv.outputs[0], depth.inputs['Vector'])
    split = n.new('ShaderNodeSeparateColor'); l.new(depth.outputs['Color'], split.inputs[0])
    ink, badge, name = s.data('inks')
    behind, number = n.new('ShaderNodeUVMap'), n.new('ShaderNodeTexImage'); behind.uv_map = 'back'; number.image = depth.image; number.extension = 'CLIP'
    split2 = n.new('ShaderNodeSeparateColor'); l.new(behind.outputs[0], number.inputs['Vector']); l.new(number.outputs['Color'], split2.inputs[0])
    last = tex.outputs['Color']
    for socket, c in ((split.outputs[0], ink), (split2.outputs[1], name), (split.outputs[2], (.94, .92, .86)), (depth.outputs['Alpha'], badge)):
        step = n.new('ShaderNodeMapRange'); step.inputs['From Min'].default_value = .44; step.inputs['From Max'].default_value = .56
        l.new(socket, step.inputs['Value'])
        mix = n.new('ShaderNodeMixRGB'); mix.inputs[2].default_value = (*srgb(c), 1)
        l.new(step.outputs[0], mix.inputs[0]); l.new(last, mix.inputs[1]); last = mix.outputs[0]
    l.new(last, b.inputs['Base Color'])
    b.inputs['Roughness'].default_value = .85; b.inputs['Specular'].default_value = .2; b.inputs['Sheen'].default_value = .7 if NEAR else .4
    geo = n.new('ShaderNodeTexCoord')
    noise = n.new('ShaderNodeTexNoise'); noise.inputs['Scale'].default_value = 9; noise.inputs['Detail'].default_value = 2; noise.inputs['Distortion'].default_value = 1.2
    knit = n.new('ShaderNodeTexVoronoi'); knit.inputs['Scale'].default_value = 700
    l.new(geo.outputs['Object'], noise.inputs['Vector']); l.new(geo.outputs['Object'], knit.inputs['Vector'])
    b1 = n.new('ShaderNodeBump'); b1.inputs['Distance'].default_value = .020; b1.inputs['Strength'].default_value = .2
    b2 = n.new('ShaderNodeBump'); b2.inputs['Distance'].default_value = .0004; b2.inputs['Strength'].default_value = .5
    l.new(noise.outputs['Fac'], b1.inputs['Height']); l.new(knit.outputs['Distance'], b2.inputs['Height'])
    l.new(b1.outputs['Normal'], b2.inputs['Normal']); l.new(b2.outputs['Normal'], b.inputs['Normal'])
    v = s.data('shirt'); faces = s.data('shirt_faces').astype(np.int32)
    places, limb, cloth = s.posture.body(s.data('body'))
    if NEAR:  # loose cloth would fill the picture from side to side
        middle = np.median(places[:, 0])
        beyond = np.maximum(np.abs(places[:, 0] - middle) - .15, 0)
        places[:, 0] -= np.sign(places[:, 0] - middle) * .30 * beyond
    drape(s, n, l, b1)
    gloss(s, n, l, b, s.data('shirt_colour')[..., 3:].astype(np.float32) / 255)
    o = s.mesh('shirt', places, faces, {'uv': v[:, :2], 'print': v[:, 2:4], 'back': v[:, 4:6]}, m)
    rest = np.ascontiguousarray(s.data('body')[:, :12]).view('<f4')
    for name, vectors in (('limb', limb), ('rest', rest), ('cloth', cloth)):
        o.data.attributes.new(name, 'FLOAT_VECTOR', 'POINT').data.foreach_set('vector', np.ascontiguousarray(vectors, np.float32).ravel())
    o.modifiers.new('sewn', 'WELD').merge_threshold = .0008
    round_ = o.modifiers.new('round', 'SUBSURF'); round_.levels = round_.render_levels = 2
    fold(s, o)

def lamp(name, place, at, size_, power, colour):
    d = bpy.data.lights.new(name, 'AREA'); d.shape = 'DISK'; d.size = size_; d.energy = power; d.color = colour
    o = bpy.data.objects.new(name, d); bpy.context.collection.objects.link(o)
    o.location = place
    o.rotation_euler = (Vector(at) - Vector(place)).to_track_quat('-Z', 'Y').to_euler()

SKIN = 1.9

def calmed(picture, normal, albedo):
    """Light, without what it falls on, becomes the average round each pixel of what faces the same way: what is left of chance goes, and paint stays sharp."""
    def moved(a, y, x): return np.roll(a, (y, x), (0, 1))
    def soft(a): return sum(moved(a, y, x) for y in (-1, 0, 1) for x in (-1, 0, 1)) / 9
    paint = np.maximum(albedo[..., :3], .02)
    falling = np.concatenate([picture[..., :3] / paint, picture[..., 3:]], -1)
    guide, colour = soft(np.sqrt(np.clip(picture[..., :3], 0, 4))), soft(np.sqrt(paint))
    total, weights = np.zeros_like(picture), np.zeros(picture.shape[:2] + (1,), np.float32)
    reach = 3
    for y in range(-reach, reach + 1):
        for x in range(-reach, reach + 1):
            far = 500 * ((guide - moved(guide, y, x)) ** 2).sum(-1, keepdims=True)
            far = far + 160 * ((colour - moved(colour, y, x)) ** 2).sum(-1, keepdims=True) + 4 * ((normal[..., :3] - moved(normal[..., :3], y, x)) ** 2).sum(-1, keepdims=True)
            far = far + 50 * (picture[..., 3:] - moved(picture[..., 3:], y, x)) ** 2 + (x * x + y * y) / (2 * reach * reach)
            w = np.exp(-far)
            total += w * moved(falling, y, x); weights += w
    total /= weights
    calm = np.concatenate([total[..., :3] * paint, total[..., 3:]], -1)
    hairy = np.linalg.norm(normal[..., :3] - soft(normal[..., :3]), axis=-1, keepdims=True)
    return picture + (calm - picture) * (.9 - .45 * ease(.05, .30, soft(hairy)))  # hairs stay apart, and a little grain as on a film

def cup(s):
    colour = srgb(s.data('enamel_colour')[0])
    for name in ('metal', 'enamel'):
        corners = seen(s.data(name)).reshape(-1, 3, 3)
        bands = [(slice(None), (.83, .55, .13))] if name == 'metal' else [(corners[..., 2].max(1) > corners[..., 2].min() + .1, colour), (corners[..., 2].max(1) <= corners[..., 2].min() + .1, (.02, .02, .02))]
        for part, paint in bands:
            m, _, _, b = material(name)
            b.inputs['Base Color'].default_value = (*paint, 1)
            b.inputs['Metallic'].default_value = name == 'metal'; b.inputs['Roughness'].default_value = .22
            places = corners[part].reshape(-1, 3)
            o = s.mesh(name, places, np.arange(len(places)).reshape(-1, 3), {}, m)
            o.modifiers.new('sewn', 'WELD').merge_threshold = .0002

def film(scene, place, at, angle):
    cam = bpy.data.cameras.new('c')
    eye = bpy.data.objects.new('c', cam); bpy.context.collection.objects.link(eye)
    eye.location = place
    eye.rotation_euler = (Vector(at) - eye.location).to_track_quat('-Z', 'Y').to_euler()
    cam.angle = math.radians(angle)
    scene.camera = eye

def light(at, far, strong=1):
    """A large soft lamp from the left, a weak one from the right, and two that draw a line of light round hair and shoulders."""
    for name, way, size, power, colour in (
            ('key', (-1.60, -1.45, 1.00), .8, 140, (1, .94, .86)), ('fill', (1.9, -2.15, -.08), 1.8, 24, (.88, .94, 1)),
            ('rim', (1.75, .85, .55), .7, 60, (.90, .96, 1)), ('rim2', (-1.50, 1.20, .80), .7, 46, (1, .98, .95))):
        lamp(name, Vector(at) + far * Vector(way), at, far * size, far * far * power * (1 if 'rim' in name else strong), colour)

def stand(s, scene):
    """The camera stands where pages expect it, and eyes turn to it if they can."""
    bones = s.posture.bones
    hips = seen(s.posture.carry(np.array([[0, .95, 0.]]), np.array([[1]]), np.ones((1, 1)))[0])[0]
    head = sum((o.location for o in s.eyeballs), Vector()) / 2 + Vector((0, .06, -.02))
    camera = head + Vector((0, -3.5, .02)) if NEAR else Vector((hips[0], hips[1] - 9, .95))
    ahead = Vector(seen(turned_by(bones[HEAD, :1], np.array([[0, 0, 1.]])))[0])
    for o in s.eyeballs:
        look = (camera - o.location).normalized()
        o.rotation_quaternion = Vector((0, -1, 0)).rotation_difference(look if look.angle(ahead) < MOST_ASIDE else ahead)
    if NEAR:
        film(scene, camera, head + Vector((hips[0] - head[0], 0, 0)) * .6 + Vector((0, 0, -.080)), 9.0)
        light(head, 1)
    else:
        film(scene, camera, camera + Vector((0, 9, .236)), 20)
        light((hips[0], hips[1], 1.15), 2.3, 1.45)

MOST_ASIDE = math.radians(32)

def portray(folder, out):
    bpy.ops.wm.read_factory_settings(use_empty=True)
    scene = bpy.context.scene
    s = Scene(folder)
    skin(s); eyes(s)
    hair = srgb(s.colours[0])
    fair = min(1, 4 * hair[1])
    hair = np.clip(hair.mean() + (hair - hair.mean()) * 1.35, .004, 1)
    hair += (hair.mean() * np.array([1.24, 1.0, .64]) - hair) * .85 * fair  # light would else turn it grey
    hair *= 1.5 + 2 * ease(.005, .025, hair.mean())
    strands(s, 'hair', hair, .00016, .00007)  # thicker than true ones, which would blur into felt at a third of a pixel
    strands(s, 'beard', hair * .65, .00006, .00002)
    strands(s, 'brows', hair * (.8 if hair[0] < .1 else .35), .000045, .00001)
    strands(s, 'lashes', (.01, .008, .007), .00006, .00001)
    stand(s, scene)
    if os.path.exists(os.path.join(folder, 'metal.npy')): cup(s)
    shirt(s)
    draw(scene, out)

def draw(scene, out):
    world = bpy.data.worlds.new('w'); scene.world = world; world.use_nodes = True
    world.node_tree.nodes['Background'].inputs[0].default_value = (.30, .33, .38, 1)
    world.node_tree.nodes['Background'].inputs[1].default_value = .34 if NEAR else .55
    scene.render.engine = 'CYCLES'
    c = scene.cycles
    c.samples = samples; c.use_adaptive_sampling = True; c.adaptive_threshold = .02; c.use_denoising = False
    c.max_bounces = 6; c.diffuse_bounces = 2; c.glossy_bounces = 2; c.transmission_bounces = 3; c.transparent_max_bounces = 8
    c.sample_clamp_indirect = 3; c.sample_clamp_direct = 8 if NEAR else 2
    scene.cycles_curves.shape = 'RIBBONS'; scene.cycles_curves.subdivisions = 1
    scene.render.film_transparent = True
    scene.render.resolution_x = scene.render.resolution_y = size
    scene.view_settings.view_transform = 'Filmic'; scene.view_settings.look = 'High Contrast'
    scene.render.image_settings.file_format = 'PNG'; scene.render.image_settings.color_mode = 'RGBA'
    layers = ('Image', 'Denoising Normal', 'Denoising Albedo')
    bpy.context.view_layer.cycles.denoising_store_passes = True
    scene.use_nodes = True
    n, l = scene.node_tree.nodes, scene.node_tree.links
    n.clear()
    source, files = n.new('CompositorNodeRLayers'), n.new('CompositorNodeOutputFile')
    temporary = tempfile.mkdtemp()
    files.base_path = temporary
    files.format.file_format = 'OPEN_EXR'; files.format.color_depth = '32'; files.format.color_mode = 'RGBA'
    for number, layer in enumerate(layers):
        if number: files.file_slots.new(layer)
        files.file_slots[number].path = str(number) + '_'
        l.new(source.outputs[layer], files.inputs[number])
    bpy.ops.render.render()
    passes = []
    for number in range(len(layers)):
        im = bpy.data.images.load(f'{temporary}/{number}_0001.exr')
        texels = np.empty(size * size * 4, np.float32); im.pixels.foreach_get(texels)
        passes.append(texels.reshape(size, size, 4))
    shutil.rmtree(temporary)
    rows, columns = (np.flatnonzero(passes[0][..., 3].any(1 - axis)) for axis in (0, 1))
    box = np.s_[rows[0]:rows[-1] + 1, columns[0]:columns[-1] + 1]
    passes[0][box] = calmed(*(each[box] for each in passes))
    result = bpy.data.images.new('result', size, size, alpha=True, float_buffer=True)
    result.alpha_mode = 'PREMUL'
    result.pixels.foreach_set(passes[0].ravel())
    result.save_render(out, scene=scene)

for pair in args[2:]:
    folder, out = pair.split('=')
    portray(folder, out)
